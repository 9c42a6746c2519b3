global using System;
global using System.Collections;
global using System.Collections.Generic;
global using System.Diagnostics.CodeAnalysis;
global using System.Linq;
global using System.Numerics;
global using Engine.Extensions;
global using ONYR.Engine;
global using AggregateException = Engine.Extensions.AggregateException;
