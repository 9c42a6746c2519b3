namespace ONYR.Presentation;

/// <summary>The menus that show a unit's large figure.</summary>
public enum SpectacleViewType { MYROOM, UNIT_DETAIL, BUILDUP_TOP }

/// <summary>Where the large figures stand and how large they are, for each menu, with exceptions for some units.</summary>
public sealed class SpectacleSetting : Asset
{
    [Authored] public List<CharacterTransformData> defaultTransformDataList { get; set; } = [];
    [Authored] public List<CharacterSetupData> characterSetupDataList { get; set; } = [];

    /// <summary>The character's own place in a kind of menu, else the usual one there.</summary>
    public CharacterTransformData? PlaceOf(int charaId, SpectacleViewType viewType) =>
        characterSetupDataList.Find(data => data.charaId == charaId)?.transformDataList.Find(data => data.viewType == viewType)
        ?? defaultTransformDataList.Find(data => data.viewType == viewType);

    public sealed class CharacterSetupData
    {
        [Authored] public int charaId { get; set; }
        [Authored] public List<CharacterTransformData> transformDataList { get; set; } = [];
    }

    public sealed class CharacterTransformData
    {
        [Authored] public SpectacleViewType viewType { get; set; }
        [Authored] public Vector3 position { get; set; }
        [Authored] public Vector3 size { get; set; } = Vector3.One;
    }
}
