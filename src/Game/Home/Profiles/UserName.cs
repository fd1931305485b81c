using SkiaSharp;

namespace Game;

/// <summary>Writes a player's name as it is, in gold while their town pass runs.</summary>
public sealed class UserName : Component
{
    private static readonly SKColor Gold = new(0xff, 0xf2, 0x8a), DeepGold = new(0xff, 0xa8, 0x1c), GoldRim = new(0x7a, 0x3a, 0x06);
    private const float Rim = 4;

    private (SKColor Colour, SKColor? Lower, SKColor Rim, float Outline)? usual;

    /// <param name="passEnd">In seconds since 1970.</param>
    public void Show(string name, int passEnd)
    {
        var text = Get<Text>()!;
        usual ??= (text.Colour, text.LowerColour, text.OutlineColour, text.Outline);
        text.Tags = false;
        text.Value = name;
        var isVip = passEnd > TimeServices.Instance.GetTimeStampSeconds();
        (text.Colour, text.LowerColour, text.OutlineColour, text.Outline) = isVip ? (Gold, DeepGold, GoldRim, Rim) : usual.Value;
    }

    public void ShowSelf() => Show(Profile.UserName.Value, Memberships.IsTownPassVip() ? Memberships.TownPassEnd.Value : 0);
}
