namespace Engine.Extensions;

/// <summary>A part of a GUI pass whose widgets line up by themselves. Open it with <c>using</c>.</summary>
public readonly struct GUIGroup : IDisposable
{
    public void Dispose() => World.State<GUILayout>().Close();
}
