namespace ONYR.Engine;

/// <summary>A player is only ever stopped, preparing, playing or at its end. "Error" says that there is none.</summary>
public enum FilmStatus { Stopped, HeaderDecoding, WaitingForPreparation, Preparing, Ready, Playing, PlayEnd, Error, StopProcessing }
