namespace Engine;

/// <summary>Starts tweens: <c>piece.MoveTo(cell, 0.3f).Ease(Ease.OutBack)</c>. Two tweens of one value don't stop each other: kill the old one first.</summary>
public static class Moves
{
    /// <summary>To a place of the world.</summary>
    public static Tween MoveTo(this SceneObject obj, Vector2 position, float seconds) => Of(obj,
        static o => Pair(o.Position), static (o, v) => o.Position = Pair(v), Pair(position), seconds);

    public static Tween MoveXTo(this SceneObject obj, float x, float seconds) => Of(obj,
        static o => One(o.Position.X), static (o, v) => o.Position = o.Position with { X = v.X }, One(x), seconds);

    public static Tween MoveYTo(this SceneObject obj, float y, float seconds) => Of(obj,
        static o => One(o.Position.Y), static (o, v) => o.Position = o.Position with { Y = v.X }, One(y), seconds);

    public static Tween MoveLocalTo(this SceneObject obj, Vector2 position, float seconds) => Of(obj,
        static o => Pair(o.LocalPosition), static (o, v) => o.LocalPosition = Pair(v), Pair(position), seconds);

    public static Tween MoveLocalYTo(this SceneObject obj, float y, float seconds) => Of(obj,
        static o => One(o.LocalPosition.Y), static (o, v) => o.LocalPosition = o.LocalPosition with { Y = v.X }, One(y), seconds);

    public static Tween ScaleTo(this SceneObject obj, float scale, float seconds) => obj.ScaleTo(new Vector2(scale), seconds);

    public static Tween ScaleTo(this SceneObject obj, Vector2 scale, float seconds) => Of(obj,
        static o => Pair(o.LocalScale), static (o, v) => o.LocalScale = Pair(v), Pair(scale), seconds);

    /// <summary>Springs from a part of its size to all of it, and a little beyond on the way.</summary>
    public static Tween PopFrom(this SceneObject obj, float part, float seconds) => PopTween.Of(obj, part, 1, seconds).Ease(Ease.OutBack);

    /// <summary>Lets an object shrink to nothing. In the end it is hidden, and has its size again.</summary>
    public static Tween PopAway(this SceneObject obj, float seconds) =>
        PopTween.Of(obj, obj.Swell, 0, seconds).Ease(Ease.InBack).OnComplete(() => obj.SetActive(false));

    /// <summary>Gives to a finger, from whatever size it has, or springs back. What is about to vanish does neither.</summary>
    internal static void GiveTo(this SceneObject obj, float part, float seconds, Ease ease)
    {
        if (!obj.IsLeaving()) PopTween.Of(obj, obj.Swell, part, seconds).Ease(ease);
    }

    /// <summary>Shows something that springs up, or hides it as it shrinks. What is there already, or gone, or on its way, is left alone.</summary>
    public static void ShowSoftly(this SceneObject obj, bool isShown)
    {
        if (isShown == (obj.ActiveSelf && !obj.IsLeaving())) return;
        if (isShown)
        {
            obj.SetActive(true);
            obj.PopFrom(0.3f, 0.25f);
        }
        else if (obj.IsActive) obj.PopAway(0.15f);
        else obj.SetActive(false);
    }

    public static Tween ScaleXTo(this SceneObject obj, float x, float seconds) => Of(obj,
        static o => One(o.LocalScale.X), static (o, v) => o.LocalScale = o.LocalScale with { X = v.X }, One(x), seconds);

    /// <summary>Degrees against the clock, taken as they are: from 0 to -360 is one full turn.</summary>
    public static Tween TurnTo(this SceneObject obj, float degrees, float seconds) => Of(obj,
        static o => One(o.Turn), static (o, v) => o.Turn = v.X, One(degrees), seconds);

    /// <summary>To an anchored position.</summary>
    public static Tween MoveTo(this RectTransform rect, Vector2 position, float seconds) => Of(rect,
        static r => Pair(r.AnchoredPosition), static (r, v) => r.AnchoredPosition = Pair(v), Pair(position), seconds);

    public static Tween MoveXTo(this RectTransform rect, float x, float seconds) => Of(rect,
        static r => One(r.AnchoredPosition.X), static (r, v) => r.AnchoredPosition = r.AnchoredPosition with { X = v.X }, One(x), seconds);

    public static Tween FadeTo<T>(this T drawing, float alpha, float seconds) where T : Component, ITinted => Of(drawing,
        static d => One(d.Colour.Alpha), static (d, v) => d.Colour = d.Colour.WithAlpha(Byte(v.X)), One(alpha * 255), seconds);

    public static Tween FadeTo(this FadeGroup group, float alpha, float seconds) => Of(group,
        static g => One(g.Alpha), static (g, v) => g.Alpha = v.X, One(alpha), seconds);

    /// <summary>Fades all that a camera shows as one picture.</summary>
    public static Tween FadeTo(this Camera camera, float alpha, float seconds) => Of(camera,
        static c => One(c.Alpha), static (c, v) => c.Alpha = v.X, One(alpha), seconds);

    /// <summary>Shakes the picture of a camera, and nothing else.</summary>
    /// <param name="magnitude">How far: 4 is an explosion.</param>
    /// <param name="roughness">How quickly it changes direction: 1 rocks, 10 trembles.</param>
    public static Tween Shake(this Camera camera, float magnitude, float roughness, float fadeIn, float fadeOut) =>
        new CameraShake(camera, magnitude, roughness, fadeIn, fadeOut);

    /// <summary>Counts between two numbers and hands each to a setter, as long as the owner exists.</summary>
    public static Tween CountTo(this Component owner, float from, float to, float seconds, Action<float> set) =>
        new NumberTween(owner, from, to, seconds, set);

    private static bool IsLeaving(this SceneObject obj) => RunningTweens.Find<PopTween>(obj) is { IsLeaving: true };

    private static Tween Of<T>(T target, Func<T, Vector4> read, Action<T, Vector4> write, Vector4 to, float seconds) where T : class =>
        new ValueTween<T>(target, read, write, to, seconds);

    private static Vector4 One(float value) => new(value, 0, 0, 0);
    private static Vector4 Pair(Vector2 value) => new(value, 0, 0);
    private static Vector2 Pair(Vector4 value) => new(value.X, value.Y);
    private static byte Byte(float value) => (byte)Math.Clamp(value + 0.5f, 0, 255);
}
