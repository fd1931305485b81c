namespace Game;

/// <summary>A friend as a social network knows them.</summary>
/// <param name="Picture">Its address.</param>
public sealed record FriendUserInfo(string Name, string Picture);
