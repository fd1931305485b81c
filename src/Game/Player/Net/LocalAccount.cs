using System.Security.Cryptography;

namespace Game;

/// <summary>Who plays on this computer: an id that others may know, and a token that proves it. Both lie apart from the progress.</summary>
public sealed record LocalAccount(string UserId, string Token, bool IsNew)
{
    private const string IdKey = "Account";
    private const string TokenKey = "AccountToken";
    private const int IdLength = 9;
    private const string Signs = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    /// <summary>The account of this computer, made at the first start. An id whose token is lost would open nothing, so both are replaced.</summary>
    public static LocalAccount Open()
    {
        if (Preferences.Has(TokenKey)) return new(Preferences.Get(IdKey), Preferences.Get(TokenKey), IsNew: false);
        var id = RandomNumberGenerator.GetString(Signs, IdLength);
        var token = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));
        Preferences.Set(IdKey, id);
        Preferences.Set(TokenKey, token);
        return new(id, token, IsNew: true);
    }
}
