// What all areas use. Each area lists its own namespaces in the Usings.cs of its folder.
global using System;
global using System.Collections;
global using System.Collections.Generic;
global using System.Diagnostics.CodeAnalysis;
global using System.Linq;
global using System.Numerics;
global using ONYR.Engine;
global using AggregateException = Engine.Extensions.AggregateException;
// The engine has one too.
global using ProgressBar = ONYR.UI.Common.ProgressBar;
// The namespace Widget.Extensions hides the class of that name.
global using UIWidget = ONYR.Engine.Widget;
