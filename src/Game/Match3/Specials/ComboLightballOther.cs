namespace Game;

/// <summary>A light ball turns all pieces of its colour into the special piece with which it was swapped.</summary>
public static class ComboLightballOther
{
    public static void Explode(ComboData combo)
    {
        var (ball, partner) = combo.Split(ItemType.Lightball);
        CleanItemData(ball, partner, combo.targetItem.point);
        partner.item.isCreateByLightball = partner.GetItemType() == ItemType.Plane;
        ball.item.ComboExplode(combo.comboType, partner, combo.isWater);
    }

    /// <summary>The ball gives its place on the board to the other piece, or to whatever falls in.</summary>
    private static void CleanItemData(ItemObj ball, ItemObj partner, Point center)
    {
        GameManager.Instance.SetItemNullByPoint(ball.point);
        if (ball.point == center) GameManager.Instance.SetItemObj(center, partner);
    }
}
