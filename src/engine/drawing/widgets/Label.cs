namespace ONYR.Engine;

/// <summary>How a label brings its text and its size together.</summary>
public enum LabelFit
{
    /// <summary>The label is as large as its text, which wraps only at <see cref="Label.MostWidth"/>.</summary>
    Free,
    /// <summary>The text wraps at the label's width; the height follows.</summary>
    Height,
    /// <summary>The text gets smaller until it fits into the label.</summary>
    Shrink,
    /// <summary>Lines and characters that don't fit are left out.</summary>
    Clip,
}

public enum TextEffect { None, Shadow, Outline }

/// <summary>
/// Shows text. Its printed size is known as soon as the text is set.
/// Colour and link marks work unless <see cref="HasMarks"/> is off, as it must be for what players wrote.
/// </summary>
public class Label : Widget
{
    private readonly MarkedText marked = new();
    private readonly TextLayout layout = new();
    private string text = "";
    private Font? font;
    private int size = 22;
    private LabelFit fit;
    private int mostWidth;
    private TextAlignment alignment;
    private Vector2 spacing;
    private bool hasMarks = true;
    private bool isLaidOut;
    private int seenLooks;
    private float printedFontSize;
    private float pixelsPerUnit;
    private Rect insetRoom;

    [Authored]
    public string Text
    {
        get => text;
        set => Set(ref text, value ?? "");
    }

    /// <summary>A text that somebody else has written: it shows as it stands, and brackets in it are no marks.</summary>
    public string PlainText
    {
        set => (HasMarks, Text) = (false, value);
    }

    /// <summary>None stands for the plain sans font.</summary>
    [Authored] public Font? Font { get => font; set => Set(ref font, value); }

    /// <summary>Size of the text in layout units.</summary>
    [Authored] public int Size { get => size; set => Set(ref size, Math.Max(1, value)); }
    [Authored] public LabelFit Fit { get => fit; set => Set(ref fit, value); }

    /// <summary>Where free text wraps; 0 for never.</summary>
    [Authored] public int MostWidth { get => mostWidth; set => Set(ref mostWidth, value); }
    [Authored] public TextAlignment Alignment { get => alignment; set => Set(ref alignment, value); }

    /// <summary>Added between characters and between lines.</summary>
    [Authored] public Vector2 Spacing { get => spacing; set => Set(ref spacing, value); }

    /// <summary>Whether marks in the text count. Off for texts that players wrote.</summary>
    [Authored] public bool HasMarks { get => hasMarks; set => Set(ref hasMarks, value); }

    /// <summary>Whether the text grows letter by letter, so that its words must not jump to another line.</summary>
    internal bool IsTyped { get; set; }

    /// <summary>Lies in the widget that stands before it on its object, so many layout units from its edges.</summary>
    [Authored] public Border? Inset { get; set { field = value; isLaidOut = false; Changed(); } }

    [Authored] public TextEffect Effect { get; set { field = value; Changed(); } }
    [Authored] public Colour EffectColour { get; set { field = value; Changed(); } } = Colour.Black;

    /// <summary>How far the shadow lies to the right and down, or how thick the outline is.</summary>
    [Authored] public Vector2 EffectSize { get; set { field = value; Changed(); } } = new(2, 2);

    /// <summary>What the printed text covers, in layout units.</summary>
    public Vector2 PrintedSize
    {
        get
        {
            LayOut();
            return text.Length == 0 ? Vector2.Zero : layout.Size;
        }
    }

    /// <summary>The size at which the text is printed; smaller than <see cref="Size"/> where it had to shrink.</summary>
    public float PrintedFontSize
    {
        get
        {
            LayOut();
            return printedFontSize;
        }
    }

    /// <summary>The text as printed: without its marks, and with a line break wherever a line ends.</summary>
    public string PrintedText
    {
        get
        {
            LayOut();
            return string.Join('\n', layout.Lines.Select(line => marked.Part(line.First, line.End).TrimEnd('\n', ' ')));
        }
    }

    /// <summary>The top left of a character, or of what would follow the last one, around the label's own position.</summary>
    public Vector2 PlaceOf(int character)
    {
        LayOut();
        var pitch = printedFontSize * TextLayout.LineHeight + spacing.Y;
        var number = 0;
        while (number < layout.Lines.Count - 1 && layout.Lines[number].End <= character) number++;
        var line = layout.Lines[number];
        var glyphs = layout.Glyphs;
        var pen = line.First >= glyphs.Length ? 0
            : character < Math.Min(line.End, glyphs.Length) ? glyphs[character].Pen.X
            : glyphs[line.End - 1].Pen.X + glyphs[line.End - 1].Glyph.Advance * printedFontSize;
        return TextOrigin + new Vector2(pen, -number * pitch);
    }

    /// <summary>The address of the link at a point of the world; null where there is no link.</summary>
    public string? LinkAt(Vector3 worldPoint)
    {
        LayOut();
        var local = Transform.ToLocal(worldPoint);
        var origin = TextOrigin;
        foreach (ref readonly var glyph in layout.Glyphs)
        {
            if (glyph.Link is null) continue;
            var place = new Rect(origin.X + glyph.Pen.X, origin.Y - glyph.Pen.Y - printedFontSize / 4,
                glyph.Glyph.Advance * printedFontSize + spacing.X, printedFontSize * TextLayout.LineHeight);
            if (place.Contains(new Vector2(local.X, local.Y))) return glyph.Link;
        }
        return null;
    }

    /// <summary>The top left of the printed text, around the label's own position.</summary>
    private Vector2 TextOrigin
    {
        get
        {
            var (box, factor) = (Inset is null ? LocalRect : insetRoom, Pivot.Factor());
            var across = Align switch { TextAlignment.Right => 1, TextAlignment.Center => 0.5f, _ => 0 };
            return new(box.X + (box.Width - layout.Size.X) * across, box.Top - (box.Height - layout.Size.Y) * (1 - factor.Y));
        }
    }

    private TextAlignment Align => alignment != TextAlignment.Pivot ? alignment : Pivot.Factor().X switch
    {
        0 => TextAlignment.Left,
        1 => TextAlignment.Right,
        _ => TextAlignment.Center,
    };

    private FontFace Face => font.Exists() ? font.Face : FontFace.Of(FontStyle.Sans, isBold: false);

    protected override void Resized()
    {
        isLaidOut = false;
        base.Resized();
    }

    protected override void Measure() => LayOut();

    private void FollowHost()
    {
        if (Inset is not { } inset || SceneObject is null || GetComponent<Widget>() is not { } host || host == this) return;
        var around = host.LocalRect;
        var room = Rect.Between(around.X + inset.Left, around.Y + inset.Bottom, around.Right - inset.Right, around.Top - inset.Top);
        if (room == insetRoom) return;
        insetRoom = room;
        TakeSize((int)Math.Max(0, room.Width), (int)Math.Max(0, room.Height));
        isLaidOut = false;
        IsShapeStale = true;
    }

    private void LayOut()
    {
        FollowHost();
        var looks = World.State<Looks>().Version;
        if (isLaidOut && seenLooks == looks) return;
        (isLaidOut, seenLooks) = (true, looks);
        marked.Read(text, hasMarks);
        switch (fit)
        {
            case LabelFit.Free:
                Run(size, mostWidth > 0 ? mostWidth : float.PositiveInfinity);
                TakeSize((int)MathF.Ceiling(layout.Size.X), (int)MathF.Ceiling(layout.Size.Y));
                break;
            case LabelFit.Height:
                Run(size, OwnWidth);
                TakeSize(OwnWidth, (int)MathF.Ceiling(layout.Size.Y));
                break;
            case LabelFit.Shrink:
                Shrink();
                break;
            case LabelFit.Clip:
                Run(size, OwnWidth);
                layout.Clip(OwnHeight);
                break;
        }
    }

    private void Run(float fontSize, float width)
    {
        printedFontSize = fontSize;
        layout.Run(marked, new TextStyle(Face, fontSize, width, spacing, Align), IsTyped);
    }

    private void Shrink()
    {
        Run(size, OwnWidth);
        if (Fits()) return;
        var (fitting, tooLarge) = (1, size);
        while (tooLarge - fitting > 1)
        {
            var middle = (fitting + tooLarge) / 2;
            Run(middle, OwnWidth);
            if (Fits()) fitting = middle;
            else tooLarge = middle;
        }
        Run(fitting, OwnWidth);

        bool Fits() => layout.Size.X <= OwnWidth + 0.5f && layout.Size.Y <= OwnHeight + 0.5f;
    }

    protected internal override void Settle(ref Matrix4x4 toWorld)
    {
        FollowHost();
        var grid = World.State<PixelGrid>();
        var wanted = grid.PixelsPerUnit(toWorld);
        if (wanted != pixelsPerUnit) IsShapeStale = true;
        pixelsPerUnit = wanted;
        grid.Snap(ref toWorld);
    }

    protected internal override void Draw(Geometry geometry)
    {
        LayOut();
        if (Effect == TextEffect.Shadow) Draw(geometry, EffectSize * new Vector2(1, -1), 0, EffectColour);
        if (Effect == TextEffect.Outline) Draw(geometry, Vector2.Zero, EffectSize.X, EffectColour);
        Draw(geometry, Vector2.Zero, 0, null);
    }

    private void Draw(Geometry geometry, Vector2 shift, float outline, Colour? only)
    {
        var atlas = World.State<GlyphAtlas>();
        var origin = TextOrigin + shift;
        foreach (ref readonly var glyph in layout.Glyphs)
        {
            var picture = atlas.Find(glyph.Glyph, printedFontSize * pixelsPerUnit, outline * pixelsPerUnit);
            if (picture.Page is null) continue;
            var colour = only is { } effect ? effect.WithAlpha(effect.A * Alpha)
                : glyph.Colour is { } mark ? mark.WithAlpha(mark.A * Alpha) : Colour;
            var pen = new Vector2(MathF.Round((origin.X + glyph.Pen.X) * pixelsPerUnit),
                MathF.Round((origin.Y - glyph.Pen.Y) * pixelsPerUnit));
            var corner = (pen + picture.Offset) / pixelsPerUnit;
            var extent = picture.Size / pixelsPerUnit;
            geometry.Use(picture.Page.PlainMaterial);
            geometry.AddQuad(new Rect(corner.X, corner.Y, extent.X, extent.Y), picture.Uv, colour.Packed);
        }
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        isLaidOut = false;
        Changed();
    }
}
