namespace Game;

/// <summary>Whether a button listens. A disabled one looks as before.</summary>
public enum BtnState { Normal, Disabled }
