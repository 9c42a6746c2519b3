namespace Engine.Extensions;

/// <summary>A component that describes its widgets anew in each frame. It announces itself with <see cref="GUICanvas.Add"/>.</summary>
public interface IGUIRenderer
{
    void OnGUI();
}
