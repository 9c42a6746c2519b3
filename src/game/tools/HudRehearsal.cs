/*
 * Changes a running battle through its singleton managers, one named state per call of Show. The
 * private methods read the stage's user player, party and enemies at the moment of the call, so
 * these must exist before a state that uses them is asked for. Nothing here undoes a call, so
 * states asked for one after another add up. Filling the party runs on as a routine after Show has
 * returned.
 */
using State = ONYR.Battle.Combat.StateConsts.CharacterState;

namespace ONYR.Tools;

/// <summary>Brings on, in a running fight, the moments in which the HUD has most to show: for pictures.</summary>
public static class HudRehearsal
{
    /// <summary>
    /// Looked up anew at each use, so a replaced character is followed. Without a user player the
    /// members read from it fail on null.
    /// </summary>
    private static BattlePlayerController Own => (BattlePlayerController)StageManager.Instance.UserPlayerChara!;

    public static void Show(string moment)
    {
        switch (moment)
        {
            case "calm": BigBattleManager.Instance.ChangeActiveAI(isStop: true, isEnemy: true, isNpc: true); break;
            case "crowded": Crowd(); break;
            case "charged": Own.UpdateMysteryGauge(Own.Parameter.MaxMysteryGauge); break;
            case "healed": Own.SetHp(Own.Parameter.MaxHp); break;
            case "choice": BigBattleMemberSelectManager.Instance.FrameIn(); break;
            case "balloon": BalloonManager.Instance.ShowBalloon(Own, BattleStampDataManager.Instance.GetTargetStampId(0)); break;
            case "late": Hurry(BattleTimeManager.Instance, secondsLeft: 11); break;
            // The damage equals the HP left at this moment, not the maximum.
            case "fallen": Own.DamageAction(new() { value = Own.Parameter.Hp }, 0, null); break;
            case "party": StageManager.Instance.StartRoutine(FillParty()); break;
            case "rescue": ShowRescue(); break;
            case "drops": Drop(DropItemUIManager.Instance, Own.Transform.Position); break;
            case "safe": BattleSafetyInformationManager.Instance.ShowSafetyInformation(); break;
            // The offset is added to the enemy's position whichever way that enemy faces. Without
            // an active enemy MinBy gives null, and these three moments fail.
            case "before": StandBy(new(0.5f, 0, -3)); break;
            case "beside": StandBy(new(-3, 0, 0.5f)); break;
            case "behind": StandBy(new(0.5f, 0, 3)); break;
            default:
                // The list is written by hand: a new case needs its name here too.
                throw new ArgumentException("The moments are: calm, crowded, charged, healed, choice, balloon, late, fallen, "
                    + "party, rescue, drops, safe, before, beside, behind.");
        }
    }

    /// <summary>Goes to the nearest enemy.</summary>
    private static void StandBy(Vector3 way) => Own.Transform.Position = way + StageManager.Instance.LivingEnemyList
        .Where(enemy => enemy.IsActiveAndEnabled)
        .MinBy(enemy => Vector3.Distance(enemy.Transform.Position, Own.Transform.Position))!.Transform.Position;

    /// <summary>Allies without a player take the free places.</summary>
    private static IEnumerator FillParty()
    {
        var stage = StageManager.Instance;
        // The count is read once, before allies join. With one player and a maximum of four, the
        // places are 1, 2 and 3; a full party skips the loop.
        for (var place = stage.ExistPlayerList.Count; place < BigBattleMemberSelectManager.DISPLAY_MAX_MEMBER_COUNT; place++)
        {
            var rows = MasterData.BigBattleNpcUnitSetting.Values.ToList();
            // The remainder starts again at the first row when there are fewer rows than places.
            var ally = new BattleNpcUnitData(rows[place % rows.Count]);
            // The ally's PlayerController is used right below, so creation has to finish first.
            yield return stage.CreateNpcAsync(ally);
            ally.IsActive = true;
            // Places 1, 2 and 3 stand at -7.5, -2.5 and 2.5 beside the player, so nobody overlaps.
            ally.PlayerController!.Transform.Position = Own.Transform.Position + new Vector3(place * 5 - 12.5f, 0, -2);
            stage.AddPlayer(ally.PlayerController);
        }
        // Comes after the loop, when the new allies have joined the stage.
        BigBattleManager.Instance.ChangeActiveAI(isStop: true, isEnemy: true, isNpc: true);
    }

    /// <summary>Only the gauge, half full.</summary>
    private static void ShowRescue()
    {
        var board = StageManager.Instance.ExistPlayerList[^1].ObjectInfoBoardController!;
        board.StartRescue();
        board.UpdateRescueRevivalTime(2);
    }

    private static void Drop(DropItemUIManager drops, Vector3 around)
    {
        // The order here is the order in the row: the five kinds land at -4, -2, 0, 2 and 4 on the
        // x axis.
        Action<Vector3>[] kinds = [drops.PlayDropMoneyUI, drops.PlayDropProductUI, drops.PlayDropRareProductUI,
            drops.PlayDropHPRecoveryItemUI, drops.PlayDropSoulItemUI];
        for (var i = 0; i < kinds.Length; i++) kinds[i](around + new Vector3(2 * i - 4, 0, 4));
    }

    /// <summary>
    /// Elapsed and remaining time add up to the whole battle. With 40 elapsed and 140 remaining, 11
    /// seconds left means setting 169; if fewer than 11 remain, the clock goes back.
    /// </summary>
    private static void Hurry(BattleTimeManager clock, int secondsLeft) =>
        clock.SetDebugTime(clock.ElapsedTime + clock.GetBattleRemainingTime() - secondsLeft);

    private static void Crowd()
    {
        // Without a living enemy this fails before anything has been changed.
        var enemy = StageManager.Instance.LivingEnemyList[0];
        Own.SetHp(Own.Parameter.MaxHp / 4);
        // Append makes a new sequence, so the enemy gets the states along with the players but
        // doesn't join their list.
        foreach (var type in (State[])[State.OFFENSE_UP, State.DEFENSE_UP, State.MOVE_UP, State.FIRE_ATTRIBUTE_UP, State.SPIRITUAL_DOWN])
            foreach (var character in StageManager.Instance.ExistPlayerList.Append(enemy))
                character.CharacterState.AddState(
                    new() { StateType = type, TotalStateTime = 8, PotencyPercentage = 10, AdditionalProbability = 100 }, isSyncData: false);

        var (numbers, head) = (HitUIManager.Instance, enemy.HeadTransform.Position);
        // These values are made up and have no relation to the HP set above. The next number is
        // moved aside so that it doesn't cover this one.
        numbers.ShowDamagePoint(Own, head, head, ColorType.White, new() { value = 3902, isCritical = true });
        numbers.ShowDamagePoint(Own, head + new Vector3(3, -2, 0), head, ColorType.White, new() { value = 1284 });
        numbers.ShowDamagePoint(enemy, head, Own.BodyTransform.Position, ColorType.CustomRed, new() { value = 586 });
        numbers.ShowHealDamagePoint(Own.HeadTransform.Position + new Vector3(-3, 0, 0), ColorType.CustomGreen, 420);
        BattleChanceTimeManager.Instance.StartChanceTimeUI();
    }
}
