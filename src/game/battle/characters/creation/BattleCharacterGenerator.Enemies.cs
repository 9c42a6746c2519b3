namespace ONYR.UI.Utility.Battle;

// Enemies, each with the hidden forms that it can change into. A form that is already on the way to an enemy is left out,
// so that templates which name each other come to an end.
public sealed partial class BattleCharacterGenerator
{
    /// <summary>Begins a creation and gives the id by which it can be waited for.</summary>
    public int CreateEnemyChara(int enemyId, SceneObject? root, string objName, Action<BattleEnemyController>? callBack,
        int enemyStatusId, int customAIId = 0)
    {
        var createId = GetCreateId(enemyCreateIdList, isAutoAdd: true);
        StartRoutine(CreateEnemyCharaAsync(enemyId, root, objName, callBack, enemyStatusId, customAIId, null, createId));
        return createId;
    }

    /// <summary>Loads all that an enemy needs and makes it, as one of the lesser class.</summary>
    /// <param name="customAIId">Below 1 it keeps the tree of its template.</param>
    /// <param name="transformationDataList">The forms as the stage wants them; none keeps the template's.</param>
    public IEnumerator CreateEnemyCharaAsync(int enemyId, SceneObject? root, string objName, Action<BattleEnemyController>? callBack,
        int enemyStatusId, int customAIId = 0, List<TransformationData>? transformationDataList = null, int createId = NoCreateId) =>
        CreateEnemy(new(enemyId, enemyStatusId, customAIId, root, objName, EnemyClass.LESSER, []), transformationDataList, createId,
            callBack);

    /// <summary>Makes an enemy at once, of what an earlier creation has left in the pool.</summary>
    public void CreateEnemyCharaSync(int enemyId, EnemyClass enemyClass, SceneObject? root, string objName,
        Action<BattleEnemyController>? callBack,
        int enemyStatusId, int customAIId = 0, List<TransformationData>? transformationDataList = null) =>
        CreateEnemyNow(new(enemyId, enemyStatusId, customAIId, root, objName, enemyClass, []), transformationDataList, callBack);

    /// <summary>Calls back with the template of each form, and last with the enemy's own.</summary>
    public static IEnumerator EnemyControllerResourceLoad(int enemyId, bool isCache, Action<BattleEnemyController?>? onComplete,
        List<string>? effectRequestList, List<string>? occurObjectRequestList)
    {
        return LoadWithForms(enemyId, [enemyId]);

        IEnumerator LoadWithForms(int id, HashSet<int> seen)
        {
            BattleEnemyController? template = null;
            yield return Load<BattleEnemyController>(ResourceSetting.Battle.EnemyControllerName(id), isCache, loaded => template = loaded,
                Gather, isAutoUnloadDependent: false);
            if (template.Exists())
                foreach (var formId in template.EnemyParameter.TransformationDataList.Select(EnemyIdOf))
                    if (seen.Add(formId)) yield return LoadWithForms(formId, seen);
            onComplete?.Invoke(template);
        }

        void Gather(BattleEnemyController template)
        {
            foreach (var attack in template.AttackDataList)
                CreateAttackControllerLoadRequest(attack.AttackController, effectRequestList, occurObjectRequestList);
        }
    }

    public static IEnumerator EnemyAIResourceLoad(BattleEnemyController? enemyController, int customAIId)
    {
        if (enemyController.Exists() && enemyController.AIController is BattleAIController ai)
            yield return BattleAIGenerator.Instance.LoadAIDataAsync(customAIId >= 1 ? customAIId : ai.AIId, null);
    }

    private IEnumerator CreateEnemy(EnemyOrder order, List<TransformationData>? forms, int createId,
        Action<BattleEnemyController>? callBack)
    {
        BattleEnemyController? enemy;
        try
        {
            var (effects, shots, template) = (new List<string>(), new List<string>(), (BattleEnemyController?)null);
            yield return EnemyControllerResourceLoad(order.EnemyId, isCache: true, loaded => template = loaded, effects, shots);
            if (!template.Exists())
            {
                Debug.LogError($"Enemy {order.EnemyId} can't be made without its template.");
                yield break;
            }
            yield return EnemyAIResourceLoad(template, order.CustomAIId);
            SkeletalCharacterController? figure = null;
            yield return Bodies.CreateEnemyCharaAsync(order.EnemyId, null, "", made => figure = made, NoCreateId);
            if (!figure.Exists()) yield break;
            enemy = Assemble(order, template, figure);
            yield return WaitCacheEffectAndOccurObject(effects, shots);
        }
        finally { enemyCreateIdList.Remove(createId); }

        if (!enemy.Exists()) yield break;
        foreach (var form in SetupMindAndForms(enemy, order, forms))
            yield return CreateEnemy(form, null, NoCreateId, made => AddForm(enemy, made, form));
        HandOver(enemy, callBack);
    }

    private static void CreateEnemyNow(EnemyOrder order, List<TransformationData>? forms, Action<BattleEnemyController>? callBack)
    {
        if (Pooled<BattleEnemyController>(ResourceSetting.Battle.EnemyControllerName(order.EnemyId)) is not BattleEnemyController template)
        {
            Debug.Log($"Enemy_{order.EnemyId}のコントローラーがまだキャッシュされていません");
            return;
        }
        Bodies.CreateEnemyCharaSync(order.EnemyId, null, "", figure =>
        {
            var enemy = Assemble(order, template, figure);
            foreach (var form in SetupMindAndForms(enemy, order, forms)) CreateEnemyNow(form, null, made => AddForm(enemy, made, form));
            HandOver(enemy, callBack);
        }, NoCreateId);
    }

    /// <summary>It blocks nobody until it is handed over.</summary>
    private static BattleEnemyController Assemble(EnemyOrder order, BattleEnemyController template, SkeletalCharacterController figure)
    {
        var enemy = Util.Instantiate(template, order.Root);
        enemy.Name = string.IsNullOrEmpty(order.Name) ? $"enemy_{order.EnemyId:D8}" : order.Name;
        enemy.Setup(figure, order.EnemyId, order.StatusId, order.Class);
        enemy.FieldColliderObject.SetShown(false);
        return enemy;
    }

    /// <summary>Gives the forms that are still to be made.</summary>
    private static List<EnemyOrder> SetupMindAndForms(BattleEnemyController enemy, EnemyOrder order, List<TransformationData>? forms)
    {
        enemy.AIController!.Setup(enemy, order.CustomAIId);
        // The first chooses the forms that it is to have, the second forgets those that were made before.
        enemy.EnemyParameter.SetTransformationControllerList(forms);
        enemy.EnemyParameter.ClearTransformationControllerList();
        var above = order.FormOf.Append(order.EnemyId).ToArray();
        return [.. enemy.EnemyParameter.TransformationDataList.Where(form => !order.FormOf.Contains(EnemyIdOf(form)))
            .Select(form =>
                order with { EnemyId = EnemyIdOf(form), StatusId = form.statusId, CustomAIId = form.customAIId, FormOf = above })];
    }

    private static void AddForm(BattleEnemyController enemy, BattleEnemyController form, EnemyOrder order)
    {
        enemy.EnemyParameter.AddTransformationControllerList(form);
        form.enemyData.resourceName = $"{order.StatusId}";
        form.IsActive = false;
    }

    private static void HandOver(BattleEnemyController enemy, Action<BattleEnemyController>? callBack)
    {
        enemy.FieldColliderObject.SetShown(true);
        callBack?.Invoke(enemy);
    }

    private static int EnemyIdOf(TransformationData form) =>
        MasterData.EnemyStatus?.GetSpecifiedMaster(form.statusId)?.enemy_id ?? form.enemyId;

    /// <param name="FormOf">The enemies of which it is a form, the first one first.</param>
    private sealed record EnemyOrder(int EnemyId, int StatusId, int CustomAIId, SceneObject? Root, string Name, EnemyClass Class,
        int[] FormOf);
}
