namespace Gallery;

/// <summary>Stands for an event that runs, so that the home page is seen with as many as there may be.</summary>
internal sealed class SampleEvent : EventButton
{
    private static readonly (string Picture, int Seconds, int Percent, bool HasNews)[] All =
    [
        ("icon-boat", 5400, 0, true), ("icon-balloon", 187200, 0, false), ("icon-trophy", 64800, 0, false), ("Common_icon_team_1", 259100, 0, false),
        ("icon-crown", 700000, 60, false), ("Goal_Item_Fridge", 900000, 30, false), ("Icon_prop_lightball_super", 1000000, 70, false), ("chest_0_1", 120000, 0, false),
        ("chest_2_1", 300000, 0, true), ("icon-sound", 7000, 0, false), ("icon-gift", 2000000, 0, false), ("icon-market", 400000, 0, false),
    ];

    private static int made;
    private readonly int number = made++;

    public Image Icon = null!;

    public override long SecondsLeft => All[number].Seconds;

    public override void CheckData()
    {
        var (picture, seconds, percent, hasNews) = All[number];
        IsOpen = true;
        Object.Name = $"{number}";
        Icon.Sprite = Sprites.Find(picture);
        SuccIcon.SetActive(hasNews);
        Bar.Amount = percent / 100f;
        TxtTime.Value = percent > 0 ? $"{percent / 10}/10" : TimeServices.Instance.GetCurrTimeDHMS(seconds);
    }

    public void OnClickBtn() { }

    /// <summary>The home screen of a player whose town is restored, with some events.</summary>
    public static Stage Open(string data, int count) => RestoredTown.Open(data, () =>
    {
        made = 0;
        Templates.AddClasses(typeof(SampleEvent).Assembly);
        for (var i = 0; i < count; i++) EventButtons.All.Add(Path.Combine(AppContext.BaseDirectory, "SampleEvent"));
    });
}
