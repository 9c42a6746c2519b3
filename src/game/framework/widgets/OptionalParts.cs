namespace Widget.Extensions;

/// <summary>For parts that a template may leave out: without the part nothing happens.</summary>
public static class OptionalParts
{
    public static void SetShown(this SceneObject? part, bool isShown)
    {
        if (part.Exists()) part.SetActive(isShown);
    }

    public static void SetShown(this Component? part, bool isShown)
    {
        if (part.Exists()) part.SceneObject.SetActive(isShown);
    }

    public static void Write(this Label? label, string? text)
    {
        if (label.Exists()) label.Text = text ?? "";
    }
}
