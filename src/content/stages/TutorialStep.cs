using ONYR.Content.Build;

namespace ONYR.Content.Stages;

/// <summary>Moves the figures and pictures of a new player's first fight into the download before it.</summary>
public sealed class TutorialStep : IBuildStep
{
    /// <summary>By the beginnings of their names. What the stage's sheet names comes early by itself.</summary>
    private static readonly string[] packages =
    [
        "player_animation_mix_setting", "player_base_", "player_fluid_",
        "player_model_01001001_", "player_model_02001001_", "weapon_00210106_", "weapon_00320106_",
        "thumb_chara_battle_", "f33110010_", "f33120060_", "f809998011_",
        "a01001001_3", "e0001", "dks_drenn_mystery_cutin_fire", "dks_serif_cutin",
    ];

    public bool ComesLast => true;

    public void AddTo(ContentPlan plan)
    {
        foreach (var package in plan.Packages.Where(package => Array.Exists(packages, package.Name.StartsWith)))
            package.DownloadPoint = Math.Min(package.DownloadPoint, PackagePlan.BeforeTutorial);
    }
}
