namespace Gallery;

/// <summary>The level screen at its fullest: every square taken, and many pieces in the air at once. For measuring.</summary>
internal static class BusyLevel
{
    public static Stage Open(string dataFolder, int flying = 200)
    {
        var stage = GameStart.Open(dataFolder, scene: "Game");
        new Robot(stage).Run(3);
        var sprites = (Sprite[])[.. ((string[])["Red", "Yellow", "Blue", "Green", "Pink"]).Select(name => Sprites.Find("Items-" + name)!)];
        for (var i = 0; i < flying; i++)
        {
            var piece = new SceneObject("flying", Scenes.Active.Root);
            piece.Position = new Vector2(Dice.Range(-5f, 5f), Dice.Range(-9f, 9f));
            var picture = piece.Add<SpriteRenderer>();
            (picture.Sprite, picture.Order) = (sprites[i % sprites.Length], 900);
            piece.MoveTo(new Vector2(Dice.Range(-5f, 5f), Dice.Range(-9f, 9f)), 2).Ease(Ease.InOutSine).BackAndForth();
        }
        return stage;
    }
}
