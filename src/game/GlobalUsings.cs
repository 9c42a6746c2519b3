global using System;
global using System.Collections;
global using System.Collections.Generic;
global using System.Diagnostics.CodeAnalysis;
global using System.Linq;
global using System.Numerics;
global using Engine.Extensions;
global using ONYR.Engine;
global using AggregateException = Engine.Extensions.AggregateException;
global using ONYR.Libraries.CustomSound;
global using Widget.Extensions;
// The namespace above hides the class of that name.
global using UIWidget = ONYR.Engine.Widget;
