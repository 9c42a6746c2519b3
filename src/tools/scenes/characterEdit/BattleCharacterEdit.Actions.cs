/*
 * Gives the buttons that test the followed character: stagger, special attack, dizziness, back
 * step, effects and shots. Each action acts on editChara as it is at the press and does nothing to
 * the field when there is none. The effect's angle is chosen beforehand with ChangeEffectAngle and
 * stays for later effects.
 */
using static ONYR.UI.Utility.Battle.BattleObjectAngleType;

namespace ONYR.UI.Scenes.Tools.BattleCharacterEdit;

// What the followed character can be made to do or to suffer.
public sealed partial class BattleCharacterEdit
{
    private const float StaggerSeconds = 0.5f, DizzySeconds = 5.5f, BackStepFriction = 30;

    /// <summary>
    /// The texts fill the popup in this order and are also the keys by which ChangeEffectAngle
    /// finds the facing. The degrees run from East through North at 90, and the diagonals 45, 135,
    /// 225 and 315 have Back and Front names.
    /// </summary>
    private static readonly (string Text, BattleObjectAngleType Facing)[] facings =
    [
        ("Dir Auto", None),
        ("Dir 0", East), ("Dir 30", EastNorthEast), ("Dir 45", BackRight), ("Dir 60", NorthNorthEast), ("Dir 90", North),
        ("Dir 120", NorthNorthWest), ("Dir 135", BackLeft), ("Dir 150", WestNorthWest), ("Dir 180", West), ("Dir 210", WestSouthWest),
        ("Dir 225", FrontLeft), ("Dir 240", SouthSouthWest), ("Dir 270", South), ("Dir 300", SouthSouthEast), ("Dir 315", FrontRight),
        ("Dir 330", EastSouthEast),
    ];

    private BattleObjectAngleType effectAngleType;

    [Authored] private TextInput effectNameInput { get; set; } = null!;
    [Authored] private TextInput occurObjectNameInput { get; set; } = null!;
    [Authored] private PopupList effectAnglePopup { get; set; } = null!;

    [Callable]
    public void Damage()
    {
        // A character in its mystery attack is left alone, so the stagger cannot break into it.
        if (editChara.Exists() && !editChara.IsMysteryAttack) editChara.Blow(StaggerSeconds, null);
    }

    [Callable]
    public void Mystery()
    {
        if (editChara.Exists()) editChara.MysteryAttack();
    }

    [Callable]
    public void ChanceTime()
    {
        // The property is tested, not the field: it gives null for a destroyed character, which a
        // type test on the field would still match.
        if (EditChara is BattleEnemyController enemy) enemy.SetDizzy(DizzySeconds, isSynchro: false);
    }

    [Callable]
    public void BackStep()
    {
        if (editChara.Exists()) editChara.MoveBackStep(editChara.Parameter.MoveSpeed, BackStepFriction);
    }

    [Callable]
    public void ChangeEffectAngle()
    {
        // A text that is not in the table makes Find return an empty pair with a null Text. The
        // pattern refuses it, and the former angle stays.
        if (Array.Find(facings, facing => facing.Text == effectAnglePopup.Value) is { Text: not null } chosen)
            effectAngleType = chosen.Facing;
    }

    [Callable]
    public void PlayEffectFromPlayer()
    {
        if (!editChara.Exists()) Debug.LogError("操作キャラが存在しないため,エフェクトの再生に失敗しました。");
        else EffectGenerator.Instance.GetEffectToCharacter(effectNameInput.Value, editChara, isCheckLightweight: false, effectAngleType);
    }

    [Callable]
    public void PlayOccurObjectFromPlayer()
    {
        // The shot starts at the character's own position with its current attack data. CurrAngle
        // is flat, so its Y is used as Z and the height stays 0.
        if (!editChara.Exists()) Debug.LogError("操作キャラが存在しないため,発生オブジェクトの再生に失敗しました。");
        else
            OccurObjectGenerator.Instance.GetObjectToCharacter(occurObjectNameInput.Value, editChara,
                new() { attackData = editChara.CurrAttackData },
                editChara.Transform.Position, Maths.LookRotation(new(editChara.CurrAngle.X, 0, editChara.CurrAngle.Y)), null, null);
    }
}
