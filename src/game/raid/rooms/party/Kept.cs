/*
 * Waits frame by frame until the local player has properties or the room is gone.
 */
namespace ONYR.UI.Scenes.Matching;

public static partial class MatchingPlayerProperty
{
    public static IEnumerator WaitSetPropertiesFinish()
    {
        while (RealtimeNetwork.LocalPlayer.CustomProperties.Count == 0 && RealtimeNetwork.Room is not null) yield return null;
    }
}
