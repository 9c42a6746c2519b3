global using Engine.Extensions;
global using Widget.Extensions;
