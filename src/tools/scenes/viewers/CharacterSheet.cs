namespace ONYR.Tools;

/// <summary>Lets a character do everything that it can at once, in rows of copies, each as large as in a fight.</summary>
public sealed class CharacterSheet : ComponentBase
{
    /// <summary>Looks at the sheet while there is one.</summary>
    [Authored] public Camera View { get; set; } = null!;
    [Authored] public int Columns { get; set; } = 5;

    /// <summary>Between the copies of a row, and between rows.</summary>
    [Authored] public Vector2 Distance { get; set; } = Vector2.One;

    public void Show(SkeletalCharacterController character, IReadOnlyList<string> animations)
    {
        Clear();
        View.Enabled = true;
        for (var i = 0; i < animations.Count; i++)
        {
            var copy = Instantiate(character, Transform.Position
                + new Vector3((i % Columns - (Columns - 1) / 2f) * Distance.X, 0, -(i / Columns) * Distance.Y), Transform.Rotation);
            copy.SceneObject.SetParent(SceneObject);
            copy.IsActive = true;
            copy.CurrAngle = character.CurrAngle;
            copy.PlayWithAngleTypeFromName(animations[i], force: true);
        }
    }

    public void Clear()
    {
        View.Enabled = false;
        foreach (var copy in SceneObject.Children.ToArray()) copy.Destroy();
    }
}
