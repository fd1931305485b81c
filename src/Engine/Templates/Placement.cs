/*
 * Takes the settings of position, size and anchoring that need no component. TemplateBuilder.Set
 * asks here before it looks at an object's components, so a key taken here never reaches a
 * component's member. Keys that only a rectangle has go on to SetRect and are refused when the
 * object has none. Unreadable values throw from Values, and the builder adds the place.
 */
namespace Engine;

/// <summary>The settings that every element has: where it is, how large, how it hangs on its parent.</summary>
internal static class Placement
{
    /// <summary>
    /// Shares of the parent's area, with y growing upwards: "top-wide" runs from (0, 1) to (1, 1).
    /// </summary>
    private static readonly Dictionary<string, (Vector2 Min, Vector2 Max)> Anchors = new()
    {
        ["center"] = (new(0.5f, 0.5f), new(0.5f, 0.5f)),
        ["top"] = (new(0.5f, 1), new(0.5f, 1)),
        ["bottom"] = (new(0.5f, 0), new(0.5f, 0)),
        ["left"] = (new(0, 0.5f), new(0, 0.5f)),
        ["right"] = (new(1, 0.5f), new(1, 0.5f)),
        ["top-left"] = (new(0, 1), new(0, 1)),
        ["top-right"] = (new(1, 1), new(1, 1)),
        ["bottom-left"] = (new(0, 0), new(0, 0)),
        ["bottom-right"] = (new(1, 0), new(1, 0)),
        ["top-wide"] = (new(0, 1), new(1, 1)),
        ["bottom-wide"] = (new(0, 0), new(1, 0)),
        ["wide"] = (new(0, 0.5f), new(1, 0.5f)),
        ["tall"] = (new(0.5f, 0), new(0.5f, 1)),
        ["left-tall"] = (new(0, 0), new(0, 1)),
        ["right-tall"] = (new(1, 0), new(1, 1)),
        ["fill"] = (new(0, 0), new(1, 1)),
    };

    /// <summary>False when the setting isn't one of these.</summary>
    public static bool Set(SceneObject obj, string key, string value)
    {
        switch (key)
        {
            case "at" when obj.Rect is { } rect: rect.AnchoredPosition = Values.Pair(value); return true;
            case "at": obj.LocalPosition = Values.Pair(value); return true;
            case "scale": obj.LocalScale = Values.PairOrOne(value); return true;
            case "turn": obj.Turn = Values.Number(value); return true;
            // With a DrawScope the key is refused here and so left to the components.
            case "layer" when obj.Get<DrawScope>() is null: obj.Layer = value; return true;
        }
        return obj.Rect is { } area && SetRect(area, key, value);
    }

    private static bool SetRect(RectTransform rect, string key, string value)
    {
        switch (key)
        {
            case "size": rect.SizeDelta = Values.Pair(value); return true;
            case "free": rect.IsFree = value == "true"; return true;
            case "pivot": rect.Pivot = Values.Pair(value); return true;
            case "margin":
                var border = Values.Edges(value);
                // Values are written left, top, right, bottom, but Stretch wants the bottom
                // second: "1 2 3 4" becomes Stretch(1, 4, 3, 2).
                rect.Stretch(border.Left, border.Bottom, border.Right, border.Top);
                return true;
            case "anchor":
                if (!Anchors.TryGetValue(value, out var anchor))
                {
                    var all = Values.Numbers(value, 4);
                    anchor = (new(all[0], all[1]), new(all[2], all[3]));
                }
                // Written back below, so an earlier "at" outlasts the change of anchors.
                var wasAt = rect.AnchoredPosition;
                rect.AnchorMin = anchor.Min;
                rect.AnchorMax = anchor.Max;
                // Clears a size set before; one set afterwards stays.
                if (value == "fill") rect.SizeDelta = Vector2.Zero;
                rect.AnchoredPosition = wasAt;
                return true;
            default: return false;
        }
    }
}
