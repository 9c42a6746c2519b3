/*
 * Holds the authored tables that effects consult by type: CharacterStateBase reads the interval
 * and the effect names when an effect starts, and the animation row when it starts and ends.
 * Lookups take the first matching row, so a second row for the same state has no effect.
 */
using static ONYR.Battle.Combat.StateConsts;

namespace ONYR.Battle.Combat;

/// <summary>How each status effect looks, and how often it acts.</summary>
public sealed class BattleCharacterStateSetting : SingletonComponentBase<BattleCharacterStateSetting>
{
    [Authored]
    public List<CharaStateCommonData> charaStateCommonDataList { get; set; } = [new() { state = CharacterState.POISON, intervalTime = 3 }];

    [Authored]
    public List<CharaStateEffectData> charaStateEffectDataList { get; set; } =
        [new() { state = CharacterState.POISON, color = new(0.42f, 0.06f, 0.42f) }];

    [Authored] public List<CharaStateAnimData> charaStateAnimDataList { get; set; } = [];

    /// <summary>
    /// A state without a row gets 0, and UpdateStateTimer acts on intervals only above 0, so such a
    /// state runs without periodic actions.
    /// </summary>
    public float GetCharaStateIntervalTime(CharacterState state) =>
        charaStateCommonDataList.Find(row => row.state == state)?.intervalTime ?? 0;
    public CharaStateEffectData? GetCharaStateEffectData(CharacterState state) => charaStateEffectDataList.Find(row => row.state == state);
    public CharaStateAnimData? GetCharaStateAnimData(CharacterState state) => charaStateAnimDataList.Find(row => row.state == state);

    /// <summary>The colour of every body for a state without a tint.</summary>
    public Colour GetSkeletalCharaStateColor(CharacterState state) =>
        GetCharaStateEffectData(state) is { } row && row.color != Colour.White
            ? row.color
            : SkeletalCharacterGenerator.Instance.SkeletonColor;

    /// <summary>
    /// Goes through every row's settings for all effect sizes, because the size is picked per
    /// character only when an effect starts.
    /// </summary>
    public void SetStateEffectInstanceCache()
    {
        foreach (var state in Enum.GetValues<CharacterState>())
            foreach (var names in GetCharaStateEffectData(state)?.effectNameSettingList ?? [])
                foreach (var name in (ReadOnlySpan<string>)[names.startEffectName, names.loopEffectName, names.cycleEffectName,
                    names.endEffectName])
                    EffectGenerator.Instance.SetEffectInstanceCache(name);
    }
}
