namespace ONYR.Engine;

public enum FilmStatus { Stopped, HeaderDecoding, WaitingForPreparation, Preparing, Ready, Playing, PlayEnd, Error, StopProcessing }
