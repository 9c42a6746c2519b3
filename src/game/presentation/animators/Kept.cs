/*
 * Release stops the voice and forgets its name, so PlayVoice then does nothing until another name
 * is set.
 */
namespace ONYR.Presentation;

public partial class AnimatorSoundController
{
    public void Release() => StopVoice();
}
