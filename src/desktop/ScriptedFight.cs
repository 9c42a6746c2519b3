/*
 * Parses the words after "fight" and starts or stops the scripted player accordingly. The plain
 * forms return at once and leave it playing. The "to" forms go through FightTo, which lets the
 * game run in small waits until a condition holds, then stops the player.
 */
using System;
using ONYR.Battle.Stage;
using ONYR.Engine;
using ONYR.UI.Scenes.BigBattle;
using ONYR.UI.Utility.Battle;
using static ONYR.UI.Scenes.BigBattle.BigBattleManager;

namespace ONYR.Desktop;

/// <summary>The command that hands a fight to the scripted player: for good, or up to a moment that is worth a picture.</summary>
internal static class ScriptedFight
{
    public const string Help = "fight [blunt | still | stop | to wave NUMBER | to warning | to win | to loss]";

    /// <summary>The longest time limit of a stage, with room for what stops its clock.</summary>
    private const double MostSeconds = 900;

    /// <summary>
    /// Asks Validation before touching Instance, so it can also be read while there is no battle;
    /// it is NULL then.
    /// </summary>
    private static BigBattleStatus Status =>
        BigBattleManager.Validation() ? BigBattleManager.Instance.bigBattleStatus : BigBattleStatus.NULL;

    public static void Do(RemoteControl control, string how)
    {
        switch (how.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            case []: ScriptedPlayer.Start(); break;
            case ["blunt"]: ScriptedPlayer.Start(PlayStyle.Blunt); break;
            case ["still"]: ScriptedPlayer.Start(PlayStyle.Idle); break;
            case ["stop"]: ScriptedPlayer.Stop(); break;
            case ["to", "win"]: FightTo(() => Status == BigBattleStatus.WIN); break;
            case ["to", "loss"]: FightTo(() => Status == BigBattleStatus.LOSE, PlayStyle.Idle); break;
            case ["to", "wave", var number]:
                // The number is parsed only once the battle runs, so a word that isn't a number
                // fails there and not at the start.
                FightTo(() => Status == BigBattleStatus.BATTLE && StageManager.Instance.CurrWaveNumber == int.Parse(number));
                break;
            case ["to", "warning"]:
                FightTo(() => World.Current.Scenes.Find<AttackAreaView>().Exists(view => view.viewState == AttackAreaView.ViewState.VIEW));
                break;
            default: throw new ArgumentException(Help);
        }

        void FightTo(Func<bool> isThere, PlayStyle style = PlayStyle.Attentive)
        {
            ScriptedPlayer.Start(style);
            try
            {
                // The wanted moment is tested before the failures, so "to win" succeeds on WIN,
                // while "to wave 3" throws if the fight is won or lost first. The limit counts
                // unscaled time, whatever the game's speed.
                for (var end = Clock.UnscaledTime + MostSeconds; !isThere(); control.Do("wait 0.02"))
                    if (Status is BigBattleStatus.WIN or BigBattleStatus.LOSE || Clock.UnscaledTime > end)
                        throw new InvalidOperationException($"The fight never came {how}; its status is {Status}.");
            }
            finally { ScriptedPlayer.Stop(); }
        }
    }
}
