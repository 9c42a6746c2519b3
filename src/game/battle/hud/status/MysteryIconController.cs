namespace ONYR.UI.Utility.Battle;

/// <summary>The face of the weapon's spirit, which shows while the special move is ready, in sparks of the weapon's attribute.</summary>
public sealed class MysteryIconController : Component
{
    public sealed class EffectColor
    {
        [Authored] public UnitAttributeKind attributeKind { get; set; }
        [Authored] public Colour color { get; set; }
    }

    private readonly TextureCache faces = new();

    [Authored] private ParticleSystem MysteryEffectParticle { get; set; } = null!;
    [Authored] private EffectColor[] EffectColorList { get; set; } = [];
    [Authored] private TextureWidget MysteryIconTexture { get; set; } = null!;

    /// <summary>The icon is hidden until the gauge is full, so the stage waits for its picture.</summary>
    public void Setup(int weaponId) => StageManager.Instance.StartRoutine(Load(MasterData.Weapon[weaponId]));

    private IEnumerator Load(MasterWeaponData weapon)
    {
        var spirit = MasterData.DrennType[weapon.drenn_type_id].enemy_id;
        var name = ImageResourceSetting.Unit.GetMysteryIconTextureName(spirit, (int)FacialExpressionType.NORMAL);
        yield return faces.Load(name);
        MysteryIconTexture.Texture = faces[name];
        if (!MysteryIconTexture.Texture.Exists()) Debug.LogWarning($"奥義アイコン画像のロードに失敗しました。：{name}");
        if (Array.Find(EffectColorList, entry => (int)entry.attributeKind == weapon.attribute_id) is { } sparks)
            MysteryEffectParticle.StartColour = sparks.color;
    }
}
