/*
 * Measures the shop's category with the most offers: its first opening, seven rounds of closing
 * and reopening, then scrolling. Longest sends one shop event, steps the game 90 times and returns
 * the longest frame, leaving that frame's compile time in the shared variable compiling. The order
 * of the calls matters: the first opening must precede the repeated ones, and the shelf must be
 * open when the scrolling begins.
 */
using System.Numerics;
using System.Runtime;
using Engine;
using Tormelin;
using Vorn.Model;
using Vorn.Scenic;

namespace Bench;

/// <summary>
/// The processor time of the longest frame while the largest shelf opens, and a frame while it is scrolled. Time spent compiling
/// is named, since the published game is compiled ahead.
/// </summary>
internal static class ShopBench
{
    public static void Run()
    {
        using var running = new RunningGame();
        var mvc = running.Game.Mvc;
        var content = mvc.Model.RequireProxy<ScenicViewProxy>().DefinitionManager;
        var shop = content.Inherences.Entries.First(entry => entry.Family == Family.InherenceShop);
        var largest = content.Categories.Entries.MaxBy(category => category.GetOffers(shop).Count())!;

        double compiling = 0;
        // The parts of the string are evaluated from left to right, so Longest has already set
        // compiling when it is printed.
        Console.WriteLine($"{Longest(ViewEventAction.SelectOverview),5:0.0} ms, {compiling:0.0} of them compiling: the overview");
        Console.WriteLine($"{Longest(ViewEventAction.SelectCategory),5:0.0} ms, {compiling:0.0} of them compiling: "
            + $"{largest.Asset} for the first time; at most 30");
        List<double> openings = [], closings = [];
        // The shelf is open before the loop, so each round closes it first and leaves it open
        // again for the panel looked up below.
        for (int i = 0; i < 7; i++)
        {
            closings.Add(Longest(ViewEventAction.Back));
            openings.Add(Longest(ViewEventAction.SelectCategory));
        }

        Console.WriteLine($"{openings[0],5:0.0} ms: the second time, {openings.Order().ElementAt(3):0.0} ms as a rule; at most 10");
        Console.WriteLine($"{closings.Order().ElementAt(3),5:0.0} ms: going back");

        var view = UiRoot.Current!.Object.GetBelow<DialogueShopCategoryBase>()!.OfferItemsPanel!;
        var watch = new Stopwatches(1);
        int frame = 0;
        watch.Run(() =>
        {
            // Moves by 6 for a hundred frames and back by 6 for the next hundred, so the view
            // never strays more than 600 from where it began.
            view.Move(new Vector2(0, frame++ / 100 % 2 == 0 ? 6 : -6));
            running.Step();
            watch.Lap(0);
        });
        Console.WriteLine($"{watch.Median(0) / 1000,5:0.0} ms, {watch.AllocatedPerFrame:0} bytes allocated: scrolling; at most 2");

        double Longest(ViewEventAction action)
        {
            mvc.View.SendNotification(
                new ScenicShopEventNotification { ShopDefinition = shop, Event = action, ObjectParameters = [largest] });
            double longest = 0;
            for (int i = 0; i < 90; i++)
            {
                var compiled = JitInfo.GetCompilationTime(currentThread: true);
                double start = ThreadTime.Milliseconds;
                running.Step();
                double time = ThreadTime.Milliseconds - start;
                // Compile time is kept only for the longest frame so far, so both numbers describe
                // the same frame.
                if (time > longest)
                    (longest, compiling) = (time, (JitInfo.GetCompilationTime(currentThread: true) - compiled).TotalMilliseconds);
                Thread.Sleep(5);
            }

            return longest;
        }
    }
}
