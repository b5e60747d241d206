using Engine;

namespace ContentTool;

/// <summary>Lays rectangles on as few pages as possible, the highest first, each where the pile below it is lowest.</summary>
internal static class Packer
{
    // Enough clear pixels between two pictures that they do not bleed into each other's smaller mipmaps.
    private const int Margin = 16;

    private const int SmallestPage = 128, SizeStep = 32;

    public static List<Page<T>> Pack<T>(IEnumerable<T> items, Func<T, (int Width, int Height)> size)
    {
        var pages = new List<Page<T>>();
        var left = items.OrderByDescending(item => size(item).Height).ToList();
        while (left.Count > 0)
        {
            var page = Sizes().Select(at => Fill(left, size, at.Width, at.Height)).FirstOrDefault(page => page.Items.Count == left.Count)
                ?? Fill(left, size, Atlas.LargestPage, Atlas.LargestPage);
            if (page.Items.Count == 0)
                throw new InvalidDataException($"{left[0]}: larger than a page of {Atlas.LargestPage} x {Atlas.LargestPage} pixels.");
            pages.Add(page);
            left = left.Except(page.Items.Select(item => item.Item)).ToList();
        }
        return pages;
    }

    private static IEnumerable<(int Width, int Height)> Sizes()
    {
        for (int side = SmallestPage; side <= Atlas.LargestPage; side *= 2)
        {
            yield return (side, side / 2);
            yield return (side, side);
        }
    }

    private static Page<T> Fill<T>(List<T> items, Func<T, (int Width, int Height)> size, int width, int height)
    {
        var page = new Page<T>(width, height, []);
        int[] pile = new int[width];
        foreach (var item in items)
        {
            var (w, h) = size(item);
            var (bestX, bestY) = (-1, int.MaxValue);
            for (int x = 0; x + w <= width; x++)
            {
                if ((x == 0 || pile[x] != pile[x - 1]) && Highest(pile.AsSpan(x, w)) is var y && y < bestY)
                    (bestX, bestY) = (x, y);
            }

            if (bestX < 0 || bestY + h > height)
                continue;
            page.Items.Add((item, bestX, bestY));
            pile.AsSpan(bestX, Math.Min(w + Margin, width - bestX)).Fill(bestY + h + Margin);
        }
        // Nobody needs the empty rest.
        int used = page.Items.Select(it => it.X + size(it.Item).Width).DefaultIfEmpty().Max();
        return page with { Width = RoundUp(used), Height = RoundUp(Highest(pile) - Margin) };

        static int RoundUp(int pixels) => (pixels + SizeStep - 1) / SizeStep * SizeStep;
    }

    private static int Highest(Span<int> pile)
    {
        int highest = 0;
        foreach (int height in pile)
            highest = Math.Max(highest, height);
        return highest;
    }

    /// <summary>Places count from the upper left corner.</summary>
    internal sealed record Page<T>(int Width, int Height, List<(T Item, int X, int Y)> Items);
}
