namespace ONYR.Engine;

/// <summary>A picture that lies before a story's people, such as a letter or a blade, until it is taken away.</summary>
internal sealed class StoryPicture
{
    private readonly LinearValue presence = new();
    private readonly TextureWidget widget;

    public StoryPicture(string name, SceneObject layer, StorySprite sprite)
    {
        widget = new SceneObject(name, layer).AddComponent<TextureWidget>();
        (widget.Texture, widget.Pivot, widget.Size, widget.Alpha) = (sprite.Texture, sprite.Pivot, sprite.Size, 0);
    }

    public StoryMotion Motion { get; } = new();
    public bool IsShown { get; private set; }

    public void Show(float? x, float? y, float seconds)
    {
        Motion.Put(x, y);
        IsShown = true;
        presence.Move(presence.Value, 1, seconds);
    }

    public void Hide(float seconds)
    {
        IsShown = false;
        presence.Move(presence.Value, 0, seconds);
    }

    /// <summary>False once it has faded away and is gone.</summary>
    public bool Advance(float seconds)
    {
        presence.Advance(seconds);
        Motion.Advance(seconds);
        widget.Alpha = presence.Value;
        widget.Transform.LocalPosition = new(Motion.Offset, 0);
        widget.Transform.LocalScale = new(Motion.Scale, 1);
        if (IsShown || presence.IsMoving) return true;
        widget.SceneObject.Destroy();
        return false;
    }
}
