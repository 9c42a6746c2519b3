using System;
using ONYR.Content.Build;

// Run in the project's folder: makes what ships and what is served from what people wrote in "content".
if (args is not ([] or ["build"]))
{
    Console.Error.WriteLine("usage: Onyr.Content [build]");
    return 2;
}
var builder = new ContentBuilder("content", "artifacts/content");
var problems = builder.Build();
if (problems.Count > 0) Console.WriteLine(problems);
else if (builder.Report is { } report) Console.WriteLine(report);
return problems.Count > 0 ? 1 : 0;
