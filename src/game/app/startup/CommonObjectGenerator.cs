namespace ONYR.Common;

/// <summary>Puts what many scenes share into this one.</summary>
public sealed class CommonObjectGenerator : Component
{
    [Authored] public SceneObject GenerateRoot { get; set; } = null!;
    [Authored] public SceneObject[] CommonObjects { get; set; } = [];

    protected override void Created()
    {
        foreach (var template in CommonObjects) template.Instantiate(GenerateRoot);
    }
}
