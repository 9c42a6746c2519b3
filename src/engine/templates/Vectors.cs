namespace ONYR.Engine;

/// <summary>
/// Reads vectors: [x, y, z]; flat places leave z out, an even scale is one number. Turns are degrees, one alone turns within the picture.
/// Rectangles are [x, y, width, height].
/// </summary>
internal static class Vectors
{
    public static bool IsVector(Type type) => type == typeof(Vector2) || type == typeof(Vector3) || type == typeof(Vector4)
        || type == typeof(Quaternion) || type == typeof(Rect);

    public static bool TryRead(Node node, Type type, out object? value)
    {
        value = null;
        Span<float> parts = stackalloc float[4];
        var count = node.Items?.Count ?? 1;
        if (count > 4) return false;
        for (var i = 0; i < count; i++)
            if (!float.TryParse((node.Items?[i] ?? node).Text, out parts[i])) return false;
        if (node.Items is null)
        {
            if (type == typeof(Quaternion)) (parts[2], parts[0], count) = (parts[0], 0, 3);
            else
            {
                parts.Fill(parts[0]);
                count = 4;
            }
        }
        if (type == typeof(Vector2) && (count == 2 || node.Items is null)) value = new Vector2(parts[0], parts[1]);
        if (type == typeof(Vector3) && count >= 2 && (count <= 3 || node.Items is null)) value = new Vector3(parts[0], parts[1], parts[2]);
        if (type == typeof(Vector4) && count == 4) value = new Vector4(parts[0], parts[1], parts[2], parts[3]);
        if (type == typeof(Rect) && count == 4) value = new Rect(parts[0], parts[1], parts[2], parts[3]);
        if (type == typeof(Quaternion) && count == 3) value = Maths.Euler(parts[0], parts[1], parts[2]);
        return value is not null;
    }
}
