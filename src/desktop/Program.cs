// Hands the arguments to Launch and returns its result as exit code.
return new ONYR.Desktop.Launch().Run(args);
