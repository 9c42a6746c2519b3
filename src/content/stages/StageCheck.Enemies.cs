/*
 * Checks that an enemy's status, drops, sheet and behaviour tree fit together, and that the lines
 * for battle have a speaker. CheckEnemy runs for each enemy of the stage and sends its first form
 * and its transformations through CheckAttacks. That method compares the attack groups named in
 * the tree's text with those that the tables and the sheet provide. CheckLines looks at the whole
 * stage once. Faults are told and the check goes on, so one run can report several.
 */
using System.IO;
using System.Text.RegularExpressions;
using ONYR.Battle.Stage;

namespace ONYR.Content.Stages;

// Follows each enemy to its sheet and its tree: every attack that the tree asks for has to be there.
public sealed partial class StageCheck
{
    /// <summary>Finds "Attack(2)" and "actionGroupId: 2" outside of comments.</summary>
    [GeneratedRegex(@"(?<!#.*)\b(?:(?:Attack|ShotAttack|StepMoveAction|CallEventAction)\(|actionGroupId: *)(\d+)")]
    private static partial Regex AskedGroup();

    /// <summary>
    /// The resourceName holds the enemy_status_id, and the status row leads to the enemy_id that
    /// names the sheet.
    /// </summary>
    private void CheckEnemy(EnemyData enemy)
    {
        NeedRow(enemy, "enemy_status", "enemy_status_id", enemy.resourceName);
        NeedDrops(enemy, enemy.dropItemProbabilityData);
        // Without a status row there is no enemy_id to go on with, and NeedRow has already told
        // that the row is missing.
        if (StageRows("enemy_status").FirstOrDefault(row => row.Text("enemy_status_id") == enemy.resourceName) is { } status)
            CheckAttacks(enemy, status.Text("enemy_id"), enemy.customAIId);
        // A transformation carries its enemy id itself, so its attacks are checked even if its
        // status row is missing.
        foreach (var form in enemy.transformationDataList)
        {
            NeedRow(enemy, "enemy_status", "enemy_status_id", $"{form.statusId}");
            CheckAttacks(enemy, $"{form.enemyId}", form.customAIId);
        }
    }

    /// <summary>Only enemies that the panel at the top shows speak.</summary>
    private void CheckLines()
    {
        // Transformations count as well: a line may belong to a form that appears only later in
        // the fight.
        var speakers = elements.OfType<EnemyData>()
            .SelectMany(enemy => enemy.transformationDataList.Select(form => $"{form.statusId}").Append(enemy.resourceName))
            .Intersect(StageRows("enemy_status")
                .Where(row => ((HitPointPlaces)row.Number("hit_point_gauge_type")).HasFlag(HitPointPlaces.PANEL))
                .Select(row => row.Text("enemy_status_id")));
        // Except also drops repeats, so a status with many lines is told once.
        foreach (var status in StageRows("battle_insert").Select(row => row.Text("enemy_status_id")).Except(speakers))
            Tell(null, $"Nobody says the lines that battle_insert has for the enemy_status {status}.");
    }

    /// <summary>
    /// An attack group counts only if a row of enemy_skill_parameter has it for this enemy and the
    /// sheet has that row's attack.
    /// </summary>
    private void CheckAttacks(EnemyData user, string enemyId, int customAIId)
    {
        var sheetFile = plan.Folder("battle", "enemies", enemyId + ".yaml");
        // The tree's name and the attacks both come from the sheet, so nothing more can be checked
        // without it.
        if (!File.Exists(sheetFile) || Engine.YamlFile.Read(Engine.SourceText.Read(sheetFile), sheetFile, []) is not { } enemySheet)
        {
            Tell(user, $"The enemy {enemyId} has no sheet.");
            return;
        }
        // A customAIId other than 0 replaces the sheet's tree: 12 gives "ai_12". If neither names
        // one, "ai_" is left, and the missing file is told below.
        var tree = "ai_" + (customAIId != 0 ? $"{customAIId}" : enemySheet["set"]?["BattleAIController.aiId"]?.Text);
        var treeFile = plan.Folder("battle", "trees", tree + ".yaml");
        if (!File.Exists(treeFile))
        {
            Tell(user, $"There is no tree \"{tree}\".");
            return;
        }
        // One key may stand for several attacks, parted by spaces: "1 2" gives 1 and 2. Other
        // keys, such as "set", get into the list too, but only those equal to an attack_id matter.
        var attackIds = enemySheet.Entries!.SelectMany(entry => entry.Key.Split(' ')).ToList();
        var groups = Rows("enemy_skill_parameter")
            .Where(row => row.Text("enemy_id") == enemyId && attackIds.Contains(row.Text("attack_id")))
            .Select(row => row.Text("ai_action_group_id"));
        // Compares the numbers as text and tells each missing group once, however often the tree
        // asks for it.
        foreach (var group in AskedGroup().Matches(Engine.SourceText.Read(treeFile)).Select(match => match.Groups[1].Value).Except(groups))
            Tell(user, $"{tree} asks for the attack group {group}, which the enemy {enemyId} doesn't have.");
    }
}
