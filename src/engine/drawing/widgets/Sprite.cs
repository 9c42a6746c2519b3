namespace ONYR.Engine;

/// <summary>Shows a picture of an atlas.</summary>
public class Sprite : Picture, IAuthoredCheck
{
    private Atlas? atlas;
    private string spriteName = "";

    [Authored] public Atlas? Atlas { get => atlas; set => Set(ref atlas, value); }

    /// <summary>Nothing shows while the atlas has no sprite of this name.</summary>
    [Authored("sprite")] public string SpriteName { get => spriteName; set => Set(ref spriteName, value); }

    /// <summary>Null while the atlas has no such sprite.</summary>
    public AtlasSprite? Source => atlas.Exists() ? atlas.Find(spriteName) : null;

    public override Vector2 NaturalSize => Source?.LayoutSize ?? Vector2.Zero;

    void IAuthoredCheck.Check(Action<string, string> tell)
    {
        // An atlas without sprites stands for one that is loaded later.
        if (spriteName.Length > 0 && atlas.Exists() && atlas.Sprites.Any() && Source is null)
            tell(nameof(SpriteName), $"\"{atlas.Name}\" has no sprite \"{spriteName}\".");
        if (Kind == PictureKind.Simple && Distortion() is { } distortion) tell(nameof(Size), distortion);
    }

    protected internal override void Draw(Geometry geometry)
    {
        if (Source is not { } source || atlas!.TextureOf(source) is var texture && !texture.Exists()) return;
        Draw(geometry, texture.PlainMaterial, source.Within(texture), source.Border);
    }
}
