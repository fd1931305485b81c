using System.Globalization;

namespace Game;

/// <summary>For developers: writes on each piece whither it falls and how fast.</summary>
public sealed class FallLabels : Component
{
    public Text Label = null!;

    private readonly List<Text> labels = [];

    /// <summary>Shows or hides them on the present board. False when they are hidden now.</summary>
    public static bool Toggle()
    {
        var board = GameManager.Instance.ItemsParent;
        if (board.GetInChildren<FallLabels>() is { } shown)
        {
            shown.Object.Destroy();
            return false;
        }
        Templates.Create("Scenes/Game/FallLabels", board);
        return true;
    }

    protected override void Frame()
    {
        var used = 0;
        foreach (var item in GameManager.Instance.ItemObjs)
        {
            if (item is null) continue;
            if (used == labels.Count) labels.Add(Label.Object.Copy().Get<Text>()!);
            var label = labels[used++];
            label.Object.SetActive(true);
            label.Object.Position = item.Object.Position;
            label.Value = string.Create(CultureInfo.InvariantCulture, $"{item.FallComponent.Target}  {item.FallComponent.Speed:0.#}");
        }
        for (var i = used; i < labels.Count; i++) labels[i].Object.SetActive(false);
    }
}
