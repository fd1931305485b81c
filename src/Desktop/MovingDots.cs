using System.Numerics;
using Engine;
using SkiaSharp;

namespace Desktop;

/// <summary>Stands in for the game until there is one: dots go round, and what the player does is shown.</summary>
internal sealed class MovingDots : IShow
{
    private readonly SKPaint _paint = new() { IsAntialias = true };
    private readonly SKFont _font = new(SKTypeface.Default, 40);
    private readonly Vector2?[] _fingers = new Vector2?[10];
    private readonly bool _logs = Environment.GetEnvironmentVariable("DOTS_LOG") != null;
    private string _text = "";
    private float _zoom = 1;
    private int _steps;

    public bool HasEnded { get; private set; }
    public bool WantsText { get; private set; }
    public string SelectedText => _text;

    public void Handle(in InputEvent input)
    {
        if (_logs)
            Console.WriteLine($"{_steps} {input}");
        switch (input.Kind)
        {
            case InputKind.PointerDown or InputKind.PointerMove:
                _fingers[input.Pointer] = input.Position;
                WantsText = input.Position.Y < 200;
                break;
            case InputKind.PointerUp:
                _fingers[input.Pointer] = null;
                break;
            case InputKind.Wheel:
                _zoom *= MathF.Pow(1.1f, input.Wheel);
                break;
            case InputKind.Text:
                _text += input.Text;
                break;
            case InputKind.KeyDown when input.Key == Key.Paste:
                _text += input.Text;
                break;
            case InputKind.KeyDown when input.Key == Key.Backspace && _text.Length > 0:
                _text = _text[..^1];
                break;
            case InputKind.KeyDown when input.Key == Key.Escape:
                HasEnded = true;
                break;
        }
    }

    public void Step() => _steps++;

    public void Draw(SKCanvas canvas, int width, int height)
    {
        canvas.Clear(new SKColor(0xff7fd0ff));
        for (int i = 0; i < 60; i++)
        {
            float angle = i * 0.7f + _steps * 0.02f;
            float reach = width * (0.05f + i * 0.007f) * _zoom;
            _paint.Color = SKColor.FromHsv(i * 6, 70, 95);
            canvas.DrawCircle(width / 2f + MathF.Cos(angle) * reach, height / 2f + MathF.Sin(angle) * reach * 1.7f, width * 0.04f, _paint);
        }
        _paint.Color = SKColors.White;
        canvas.DrawRect(0, 0, width, 200, _paint);
        foreach (var finger in _fingers)
            if (finger is { } at)
                canvas.DrawCircle(at.X, at.Y, 60, _paint);
        _paint.Color = SKColors.Black;
        canvas.DrawText(_text, 20, 100, SKTextAlign.Left, _font, _paint);
        canvas.DrawRect(0, 0, 20, 20, _paint);
        canvas.DrawRect(width - 20, height - 20, 20, 20, _paint);
    }
}
