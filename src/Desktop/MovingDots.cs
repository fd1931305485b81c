/*
 * Handle gathers the input into fields, Step counts the steps that turn the dots, and Draw paints
 * a picture from those fields. Time enters only through that count, so the same input, steps and
 * size give the same picture. Escape sets HasEnded, and nothing here sets it back.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Desktop;

/// <summary>Stands in for the game until there is one: dots go round, and what the player does is shown.</summary>
internal sealed class MovingDots : IShow
{
    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly SKFont font = new(SKTypeface.Default, 40);
    private readonly Vector2?[] fingers = new Vector2?[10];
    private readonly bool logs = Environment.GetEnvironmentVariable("DOTS_LOG") != null;
    private string text = "";
    private float zoom = 1;
    private int steps;

    public bool HasEnded { get; private set; }
    public bool WantsText { get; private set; }

    public void Handle(in InputEvent input)
    {
        if (logs)
            Console.WriteLine($"{steps} {input}");
        switch (input.Kind)
        {
            case InputKind.PointerDown or InputKind.PointerMove:
                // The pointer's number serves as the index, so it must lie from 0 to 9.
                fingers[input.Pointer] = input.Position;
                // Lifting the finger leaves this as it was. The limit of 200 is the height of the
                // white strip that Draw paints behind the text.
                WantsText = input.Position.Y < 200;
                break;
            case InputKind.PointerUp:
                fingers[input.Pointer] = null;
                break;
            case InputKind.Wheel:
                // Wheel steps multiply rather than add: from 1, a turn of 2 gives 1.1 * 1.1 =
                // 1.21, and a turn of -2 leads back to 1.
                zoom *= MathF.Pow(1.1f, input.Wheel);
                break;
            case InputKind.Text:
                text += input.Text;
                break;
            case InputKind.KeyDown when input.Key == Key.Copy:
                Outside.Current.Clipboard = text;
                break;
            case InputKind.KeyDown when input.Key == Key.Paste:
                text += Outside.Current.Clipboard;
                break;
            // Without the check of the length, the range would throw on an empty text.
            case InputKind.KeyDown when input.Key == Key.Backspace && text.Length > 0:
                text = text[..^1];
                break;
            case InputKind.KeyDown when input.Key == Key.Escape:
                HasEnded = true;
                break;
        }
    }

    public void Step() => steps++;

    public void Draw(SKCanvas canvas, int width, int height)
    {
        canvas.Clear(new SKColor(0xff7fd0ff));
        for (int i = 0; i < 60; i++)
        {
            // Neighbouring dots lie 0.7 radians apart, and a full round takes 2π / 0.02, about 314
            // steps.
            float angle = i * 0.7f + steps * 0.02f;
            // At a width of 1000 and a zoom of 1, the reach grows from 50 for the first dot to 463
            // for the last.
            float reach = width * (0.05f + i * 0.007f) * zoom;
            paint.Color = SKColor.FromHsv(i * 6, 70, 95);
            canvas.DrawCircle(width / 2f + MathF.Cos(angle) * reach, height / 2f + MathF.Sin(angle) * reach * 1.7f, width * 0.04f, paint);
        }
        paint.Color = SKColors.White;
        canvas.DrawRect(0, 0, width, 200, paint);
        foreach (var finger in fingers)
            if (finger is { } at)
                canvas.DrawCircle(at.X, at.Y, 60, paint);
        paint.Color = SKColors.Black;
        canvas.DrawText(text, 20, 100, SKTextAlign.Left, font, paint);
        canvas.DrawRect(0, 0, 20, 20, paint);
        canvas.DrawRect(width - 20, height - 20, 20, 20, paint);
    }
}
