/*
 * Takes the reward of one challenge by way of the overload for several.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

public static partial class ChallngeApiTask
{
    public static Task ReceiveReward(int achievementId, ChallengeClientDataBase chalengeData, Action? updateScroll) =>
        ReceiveReward([achievementId], chalengeData, updateScroll);
}
