using Core.Extensions;

namespace ONYR.UI.Scenes.Myroom;

/// <summary>A level and how far it can go, on whatever labels its owner has.</summary>
public sealed class LevelDisplayData
{
    /// <summary>What is coloured on the label that shows both.</summary>
    public enum LevelAndMaxLevelColorApplyState
    {
        /// <summary>Always the highest level.</summary>
        NONE = 0,

        /// <summary>Everything, below the highest level.</summary>
        LOWER_MAX_LEVEL = 1,
    }

    [Authored] public Label? LevelTitleLabel { get; set; }
    [Authored] public Label? LevelLabel { get; set; }
    [Authored] public Label? MaxLevelLabel { get; set; }
    [Authored] public Label? LevelAndMaxLevelLabel { get; set; }
    [Authored] public LevelAndMaxLevelColorApplyState LevelAndMaxLevelColorState { get; set; }
    [Authored] public string MaxLevelColorCode { get; set; } = "";

    /// <summary>Stands in place of the level when there is no higher one. No template has this and the next at present.</summary>
    [Authored] public SceneObject? LevelMaxIcon { get; set; }
    [Authored] public Table? LevelTable { get; set; }

    public void SetLevel(int level, int maxLevel)
    {
        LevelLabel.Write($"{level}");
        MaxLevelLabel.Write($"{maxLevel}");
        LevelAndMaxLevelLabel.Write(Both(level, maxLevel));
        if (LevelMaxIcon.Exists())
        {
            LevelMaxIcon.SetActive(level >= maxLevel);
            LevelLabel.SetShown(level < maxLevel);
        }
        ResetLevelTablePosition();
    }

    public void ResetLevelTablePosition()
    {
        if (LevelTable.Exists()) LevelTable.LayOut();
    }

    private string Both(int level, int maxLevel) =>
        MaxLevelColorCode.Length == 0 ? $"{level}/{maxLevel}"
        : LevelAndMaxLevelColorState == LevelAndMaxLevelColorApplyState.NONE ? level + $"/{maxLevel}".SetColorCode(MaxLevelColorCode)
        : level < maxLevel ? $"{level}/{maxLevel}".SetColorCode(MaxLevelColorCode) : $"{level}/{maxLevel}";
}
