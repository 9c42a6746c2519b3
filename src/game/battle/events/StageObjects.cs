namespace ONYR.Battle.Events;

/// <summary>Finds the objects that events and missions name, and brings hidden ones into the fight.</summary>
internal static class StageObjects
{
    /// <summary>The controller of an object; none when there is no such object or it is of another kind.</summary>
    public static T? Find<T>(int uniqueId) where T : ObjectController =>
        StageManager.Validation() && StageManager.Instance.stageInformation.objectInformationDictionary.TryGetValue(uniqueId, out var found)
        && found.ObjectController is T controller && controller.Exists()
            ? controller
            : null;

    /// <summary>The controllers of one kind in the groups, in order. What is in two of the groups comes twice.</summary>
    public static List<T> InGroups<T>(IEnumerable<int> groupIds) where T : ObjectController =>
    [
        .. groupIds.SelectMany(id => StageManager.Instance.GetGroupObjectList(id))
            .Select(found => found.ObjectController).OfType<T>().Where(controller => controller.Exists()),
    ];

    public static BattleEnemyController? FindEnemy(int uniqueId) =>
        StageManager.Instance.AllEnemyList.FirstOrDefault(enemy => enemy.enemyData?.uniqueId == uniqueId);

    /// <summary>The enemies that exist of those named.</summary>
    public static List<BattleEnemyController> FindEnemies(IEnumerable<int> uniqueIds) =>
        [.. uniqueIds.Select(FindEnemy).OfType<BattleEnemyController>()];

    /// <summary>Shows the object in a later frame, once its effect stands. An effect that fails doesn't keep it hidden.</summary>
    public static IEnumerator Appear(ObjectController controller, AppearEffectType effectType)
    {
        var name = ResourceSetting.Animation.Ingame.GetAppearEffectName(effectType);
        if (name.Length > 0 && EffectGenerator.Validation() && controller.SceneObject.Parent is not { ActiveInHierarchy: false })
        {
            var effects = EffectGenerator.Instance;
            yield return effects.StartRoutine(controller is BattleCharacterController character
                ? effects.GetEffectToCharacterAsync(name, character, null, null, isCheckLightweight: true, BattleObjectAngleType.None)
                : effects.GetEffectToOccurObjectAsync(name, controller.SceneObject, null, null));
        }
        yield return null;
        Show(controller);
    }

    /// <summary>Shows the object and lets an enemy think where this client runs the enemies. The dead and the fled stay hidden.</summary>
    public static void Show(ObjectController controller)
    {
        if (!controller.Exists() || controller is BattleCharacterController { IsDead: true }) return;
        if (controller is BattleEnemyController enemy && !StageManager.Instance.LivingEnemyList.Contains(enemy)) return;
        controller.SceneObject.SetActive(true);
        if (controller is BattleCharacterController { SceneObject.ActiveInHierarchy: true } character && character.AIController.Exists())
            character.AIController.ChangeActive(StageManager.IsAIManageOwner);
        if (controller is BattleEnemyController && EnemyInformationUIManager.Validation())
            EnemyInformationUIManager.Instance.OnEnemyAppeared();
    }
}
