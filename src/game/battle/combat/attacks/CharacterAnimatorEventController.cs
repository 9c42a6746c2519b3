using ONYR.Presentation;

namespace ONYR.UI.Utility.Battle;

/// <summary>Takes the animation events that start and stop effects on a character.</summary>
public class CharacterAnimatorEventController : AnimatorEventController
{
    /// <summary>The running effects of one name, oldest first.</summary>
    public sealed class PlayEffectData
    {
        public string effectName { get; init; } = "";
        public Queue<int> createIdQueue { get; } = new();
    }

    protected readonly List<PlayEffectData> playEffectDataList = [];

    /// <summary>The effects that events name by their index.</summary>
    [Authored] public List<string> EffectNameList { get; set; } = [];

    /// <summary>Starts an effect that ends with the character's action at the latest.</summary>
    [Callable]
    public void PlayEffect(int index)
    {
        if (!characterController.Exists() || EffectName(index) is not { Length: > 0 } name) return;
        if (Playing(name) is not { } data) playEffectDataList.Add(data = new() { effectName = name });
        data.createIdQueue.Enqueue(characterController.PlayActionEffect(name));
    }

    /// <summary>Starts an effect that plays to its end whatever the character does.</summary>
    [Callable]
    public void PlayForceEffect(int index)
    {
        if (characterController.Exists() && EffectGenerator.Validation())
            EffectGenerator.Instance.GetEffectToCharacter(EffectName(index), characterController);
    }

    [Callable] public void StopEffect(int index) => StopOldest(index, isFadeOut: false, 0);

    [Callable]
    public void FadeOutEffect(string status)
    {
        BattleEffectController.GetEffectFadeStatus(status, out var index, out var fadeTime);
        StopOldest(index, isFadeOut: true, fadeTime);
    }

    private void StopOldest(int index, bool isFadeOut, float fadeTime)
    {
        if (!characterController.Exists() || EffectName(index) is not { Length: > 0 } name) return;
        if (Playing(name) is not { } data) Debug.LogWarning("再生中のエフェクトがありません。 effectName: " + name);
        else if (data.createIdQueue.TryDequeue(out var createId)) characterController.StopActionEffect(createId, isFadeOut, fadeTime);
    }

    private PlayEffectData? Playing(string name)
    {
        foreach (var data in playEffectDataList)
            if (data.effectName == name) return data;
        return null;
    }

    private string EffectName(int index)
    {
        if (index >= 0 && index < EffectNameList.Count) return EffectNameList[index];
        Debug.LogError("エフェクト名一覧の個数以上のインデックスは使用できません。");
        return "";
    }
}
