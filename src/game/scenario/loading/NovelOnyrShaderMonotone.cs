namespace ONYR.UI.Scenes.Novel;

/// <summary>Takes the colour out of a camera's picture.</summary>
public sealed class NovelOnyrShaderMonotone : NovelOnyrShaderBase
{
    private const string SHADER_COLOR_TYPE_PARAMETER = "_ColorType";

    public enum MonotoneType { GRAY = 0, SEPIA = 1 }

    public void SwitchMonotoneType(MonotoneType type) => Material.SetFloat(SHADER_COLOR_TYPE_PARAMETER, (int)type);
}
