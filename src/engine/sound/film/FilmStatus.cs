namespace ONYR.Engine;

/// <summary>A player is only ever stopped, preparing, playing or at its end. The game asks for "Error" where there is no player.</summary>
public enum FilmStatus { Stopped, HeaderDecoding, WaitingForPreparation, Preparing, Ready, Playing, PlayEnd, Error, StopProcessing }
