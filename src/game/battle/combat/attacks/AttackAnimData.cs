/*
 * Finds the animation name for a motion type by going through the list in order, so the first
 * entry with the id wins and a later duplicate is not reached.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>One movement of an attack, by its name for each motion type.</summary>
public sealed class AttackAnimData
{
    [Authored] public List<AttackAnimNameData> animNameDataList { get; set; } = [];

    /// <summary>
    /// An id that isn't listed is logged as an error and gives an empty name, not an exception.
    /// </summary>
    public string GetAnimName(int motionTypeId)
    {
        foreach (var entry in animNameDataList)
            if (entry.motionTypeId == motionTypeId) return entry.animName;
        Debug.LogError("モーション種類に該当するアニメーション名が正しく登録されていません。 モーション種類ID: " + motionTypeId);
        return "";
    }
}

public sealed class AttackAnimNameData
{
    [Authored] public int motionTypeId { get; set; }
    [Authored] public string animName { get; set; } = "";
}
