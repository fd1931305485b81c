namespace Game;

/// <summary>A light ball turns all pieces of its colour into the special piece with which it was swapped.</summary>
public static class ComboLightballOther
{
    public static void Explode(ComboData combo)
    {
        var (ball, partner) = combo.Split(ItemType.Lightball);
        CleanItemData(ball, partner, combo.TargetItem.Point);
        partner.Item.IsCreateByLightball = partner.GetItemType() == ItemType.Plane;
        ball.Item.ComboExplode(combo.ComboType, partner, combo.IsWater);
    }

    /// <summary>The ball gives its place on the board to the other piece, or to whatever falls in.</summary>
    private static void CleanItemData(ItemObj ball, ItemObj partner, Point center)
    {
        GameManager.Instance.SetItemNullByPoint(ball.Point);
        if (ball.Point == center) GameManager.Instance.SetItemObj(center, partner);
    }
}
