/*
 * Loads the weather effects of a stage once and switches them for each field.
 * LoadAllEnvironmentalEffect must come first: SetupEffect then files each generated effect,
 * switched off, in the dictionary. SetEnvironment looks the names up there and silently passes
 * over one that is not filed.
 */
namespace ONYR.Battle.Stage;

/// <summary>Holds one copy of each kind of weather that the stage has, and shows those of the current field.</summary>
public sealed class EnvironmentController : ComponentBase
{
    private readonly Dictionary<string, SceneObject> environmentalEffectDictionary = [];

    private static string Clouds => ResourceSetting.Battle.CommonEnvironmentalEffectName();

    public Task LoadAllEnvironmentalEffect(StageInformation stageInformation)
    {
        var generator = StageGenerator.Instance;
        // Two fields with rain need one load. NONE has no effect, and the clouds are added
        // whatever the fields name.
        var names = stageInformation.stageData.battleFieldDataList.SelectMany(field => field.environmentTypeArray)
            .Distinct().Where(type => type != EnvironmentType.NONE).Select(ResourceSetting.Battle.EnvironmentalEffectName).Append(Clouds);
        return generator.WhenAllTask(names.Select(name => new Task(generator.LoadResourceEnvironmentalEffect(name))
            .OnComplete(_ => generator.GenerateEnvironmentalEffect(name, SceneObject, SetupEffect))));
    }

    public void SetupEffect(SceneObject effect)
    {
        // The object's own name is the key, so it must equal the name that Show looks up.
        if (!environmentalEffectDictionary.TryAdd(effect.Name, effect)) return;
        (effect.Transform.LocalPosition, effect.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
        effect.SetActive(false);
    }

    public void SetEnvironment(EnvironmentType[] environmentTypes)
    {
        // All go off first, or the last field's weather would stay; the clouds come back for every
        // field.
        foreach (var effect in environmentalEffectDictionary.Values) effect.SetActive(false);
        Show(Clouds);
        foreach (var type in environmentTypes)
        {
            if (type == EnvironmentType.NONE) Debug.LogWarning("未設定の環境エフェクトがあります");
            else Show(ResourceSetting.Battle.EnvironmentalEffectName(type));
        }
    }

    private void Show(string name)
    {
        if (environmentalEffectDictionary.TryGetValue(name, out var effect)) effect.SetActive(true);
    }
}
