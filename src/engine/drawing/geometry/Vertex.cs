using System.Runtime.InteropServices;

namespace ONYR.Engine;

/// <summary>
/// A corner of a triangle as the graphics card reads it. The colour is <see cref="Engine.Colour.Packed"/>; v grows upwards.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public record struct Vertex(Vector3 Position, Vector2 Uv, uint Colour);
