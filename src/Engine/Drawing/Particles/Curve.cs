/*
 * Turns a text of keys into a table of evenly spaced heights, so that a value can be looked up
 * cheaply at any point of a life. Reading splits and checks the keys, then the constructor finds a
 * slope for each key and samples the smooth curve between neighbours. Keys and slopes are dropped
 * afterwards; a lookup only mixes two neighbouring entries of the table.
 */
namespace Engine;

/// <summary>A value that changes over a life from 0 to 1, written as "0:0 0.2:1 1:0": it passes smoothly through its keys.</summary>
public sealed class Curve
{
    private const int Steps = 32;

    /// <summary>
    /// Entries 0 to 32 are the samples. The extra one repeats the last, because a lookup at life 1
    /// lands on step 32 and still reads step + 1.
    /// </summary>
    private readonly float[] values = new float[Steps + 2];

    private Curve(float[] times, float[] heights)
    {
        var slopes = Slopes(times, heights);
        // Only moves forward, as times rise, and stops at the last but one so that key + 1 exists.
        // With keys at 0, 0.2 and 1, sample 7 (0.219) is the first to use key 1.
        var key = 0;
        for (var i = 0; i <= Steps; i++)
        {
            var time = i / (float)Steps;
            while (key < times.Length - 2 && time > times[key + 1]) key++;
            values[i] = times.Length == 1 ? heights[0] : Between(times, heights, slopes, key, time);
        }
        values[Steps + 1] = values[Steps];
    }

    public static Curve Read(string text)
    {
        var keys = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (keys.Length == 0) throw new FormatException("needs at least one key such as 0:1");
        var times = new float[keys.Length];
        var heights = new float[keys.Length];
        for (var i = 0; i < keys.Length; i++)
        {
            var colon = keys[i].IndexOf(':');
            if (colon < 0 && keys.Length > 1) throw new FormatException($"\"{keys[i]}\" must be a key such as 0.5:1");
            times[i] = colon < 0 ? 0 : Values.Number(keys[i].AsSpan(0, colon));
            // Without a colon the index is -1, so the slice starts at 0 and the whole text is the
            // height.
            heights[i] = Values.Number(keys[i].AsSpan(colon + 1));
            // Equal times would make the slopes divide by zero.
            if (i > 0 && times[i] <= times[i - 1]) throw new FormatException("keys must follow each other in time");
        }
        return new Curve(times, heights);
    }

    public float At(float life)
    {
        var place = Math.Clamp(life, 0, 1) * Steps;
        var step = (int)place;
        return values[step] + (values[step + 1] - values[step]) * (place - step);
    }

    // Flat at peaks and never steeper than its neighbours allow, so that the curve doesn't swing beyond its keys.
    private static float[] Slopes(float[] times, float[] heights)
    {
        var slopes = new float[times.Length];
        if (times.Length == 1) return slopes;
        for (var i = 1; i < times.Length - 1; i++)
        {
            var before = Rise(i - 1);
            var after = Rise(i);
            // The harmonic mean leans to the flatter side: rises of 1 and 3 give 1.5.
            slopes[i] = before * after <= 0 ? 0 : 2 * before * after / (before + after);
        }
        slopes[0] = Rise(0);
        slopes[^1] = Rise(times.Length - 2);
        return slopes;

        float Rise(int i) => (heights[i + 1] - heights[i]) / (times[i + 1] - times[i]);
    }

    private static float Between(float[] times, float[] heights, float[] slopes, int key, float time)
    {
        var length = times[key + 1] - times[key];
        // Before the first key and after the last the clamp holds the height of that key.
        var t = Math.Clamp((time - times[key]) / length, 0, 1);
        var (t2, t3) = (t * t, t * t * t);
        // Slopes are per unit of life while t runs from 0 to 1 between two keys, hence the factor
        // length.
        return (2 * t3 - 3 * t2 + 1) * heights[key] + (t3 - 2 * t2 + t) * length * slopes[key] +
               (3 * t2 - 2 * t3) * heights[key + 1] + (t3 - t2) * length * slopes[key + 1];
    }
}
