namespace Game;

public sealed partial class LevelScene
{
    /// <summary>Fills the air with pieces on endless flights. Only tools that measure call this.</summary>
    public void MakeBusy(int flying)
    {
        string[] kinds = ["Red", "Yellow", "Blue", "Green", "Pink"];
        for (var i = 0; i < flying; i++)
        {
            var piece = new SceneObject("flying", Object) { Position = AnyPlace() };
            var picture = piece.Add<SpriteRenderer>();
            (picture.Sprite, picture.Order) = (Sprites.Find("Items-" + kinds[i % kinds.Length]), 900);
            piece.MoveTo(AnyPlace(), 2).Ease(Ease.InOutSine).BackAndForth();
        }

        static Vector2 AnyPlace() => new(Dice.Range(-5f, 5f), Dice.Range(-9f, 9f));
    }
}
