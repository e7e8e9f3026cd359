/** The study format, told in itself: every line of it that should be one becomes a card. */
export const TEMPLATE = `# Lorvane study format
Write your study guide in any of these styles. Mix them freely — one item per line.
Lines that start with # open a new topic, and you can be quizzed on one topic at a time.

# Terms
Photosynthesis :: how plants turn light, water and carbon dioxide into sugar and oxygen
Mitochondria - organelles that release energy from food by cellular respiration
Osmosis: the movement of water through a membrane toward the side with more dissolved particles

# Questions and answers
Q: Which part of the cell holds most of its DNA?
A: The nucleus

# Multiple choice
1. Which organelle builds proteins?
a) Lysosome
b) Ribosome *
c) Vacuole
Explanation: Ribosomes join amino acids in the order that messenger RNA gives.
2. What surrounds every living cell?
a) A cell wall
b) A capsule
c) A plasma membrane
Answer: c

# True or false
T/F: Animal cells have a cell wall (false)
True: Most plant cells have a large central vacuole

# Fill in the blank
In the {{Calvin cycle}} plants build sugar from carbon dioxide.
Body cells divide by ==mitosis== and keep the same number of chromosomes.

# Plain notes work too
**Diffusion** is the movement of particles from where there are many to where there are few.
In 1839 Theodor Schwann wrote that animals, like plants, consist of cells.
`;
