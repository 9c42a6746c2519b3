namespace ONYR.UI.Utility.Battle;

/// <summary>The sizes of a character's picture. There are pictures only of the named one.</summary>
public enum UnitImageType { A, B, ThumbCharaBattle, D, E, F }

/// <summary>How the names of a character's pictures begin, for each size of picture.</summary>
public static class ImageSizeTypeStringConverter
{
    private static readonly string[] typeNames = ["a", "b", "thumb_chara_battle_", "d", "e", "f"];

    public static string GetStringName(UnitImageType type) => typeNames[(int)type];
}
