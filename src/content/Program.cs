using System;
using ONYR.Content.Build;

// Run in the project's folder: makes what ships and what is served from what people wrote in "content".
switch (args)
{
    case [] or ["build"]:
        return new ContentBuilder("content", "artifacts/content").Build() ? 0 : 1;
    default:
        Console.Error.WriteLine("usage: Onyr.Content [build]");
        return 2;
}
