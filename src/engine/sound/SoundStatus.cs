/*
 * Tells how a cue fares; a new source starts as Stopped.
 */
namespace ONYR.Engine;

public enum SoundStatus { Stopped, Preparing, Playing, PlayEnded, Error }
