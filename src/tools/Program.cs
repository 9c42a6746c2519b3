// Passes the command line on and returns the launch's result as exit code.
return ONYR.Tools.DeveloperLaunch.Start(args);
