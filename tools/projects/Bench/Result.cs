using System.Globalization;

namespace Bench;

/// <summary>One measured number and the most it may be. No value means that it could not be measured here.</summary>
internal sealed record Result(string Name, double? Value, double Limit, string Unit, string Remark = "")
{
    public bool IsGood => Value is null || Value <= Limit;

    public override string ToString() => Value is { } value
        ? string.Create(CultureInfo.InvariantCulture, $"{(IsGood ? "ok  " : "OVER")} {Name,-58} {value,9:0.00} {Unit,-5} of {Limit:0.##}  {Remark}")
        : $"--   {Name,-58} {Remark}";
}
