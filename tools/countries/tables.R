# Writes two tables of R's data packages as plain text. The packages are read as they were unpacked, none is installed.
args <- commandArgs(trailingOnly = TRUE)
table <- function(package, name) {
  found <- new.env()
  lazyLoad(file.path(args[1], "usr/lib/R/site-library", package, "data/Rdata"), envir = found)
  get(name, envir = found)
}
write <- function(rows, file) write.csv(rows, file.path(args[1], file), row.names = FALSE, na = "")
write(table("pwt9", "pwt9.1")[c("isocode", "year", "pop", "rgdpna", "hc", "emp", "avh", "csh_i")], "pwt.csv")
write(table("dslabs", "gapminder")[c("country", "year", "life_expectancy", "fertility", "infant_mortality")], "gapminder.csv")
