using Framework.Extensions;
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>Tests a rail with dresses, of which three are in view. Each entry is a socket with a letter as its name.</summary>
public class ScrollableTests : SocketTest
{
    [Theory]
    [InlineData(5, 1, false, "", "ABC")]
    [InlineData(2, 1, false, ">", "AB")]
    [InlineData(5, 1, false, ">", "BCD")]
    [InlineData(5, 1, false, ">>><", "BCD")]
    [InlineData(5, 3, false, "<>", "CDE")]
    [InlineData(5, 1, true, "<", "EAB")]
    [InlineData(4, 3, true, ">", "DAB")]
    public void The_arrows_move_the_window(int entryCount, int step, bool loops, string arrows, string shown)
    {
        Scrollable rail = BuildRail(entryCount);
        rail.scroll = step;
        rail.loop = loops;

        foreach (char arrow in arrows)
        {
            if (arrow == '>') rail.NextPage();
            else rail.PreviousPage();
            WaitSeconds(0.6f);
        }

        Assert.Equal(shown, ShownEntries(rail));
    }

    [Fact]
    public void While_it_slides_it_hears_no_arrow_and_a_save_keeps_no_half_way_place()
    {
        Scrollable rail = BuildRail(5);

        rail.NextPage();
        Tick(7); // the row still slides
        rail.NextPage();
        Assert.InRange(Find<Socket>("B").Transform.LocalX, 0.2f, 1.8f);
        Game.Pause();
        KillAndRestart();

        Assert.Equal("BCD", ShownEntries(Find<Scrollable>()));
    }

    [Fact]
    public void Quick_changes_close_the_gaps_and_never_leave_it_blank()
    {
        Scrollable rail = BuildRail(5, Scrollable.EmptySockets.Hide);
        rail.ShowPage(2, force: false); // C, D and E
        WaitSeconds(0.6f);

        Find<Socket>("E").TryToRemoveAll(drop: true);
        Tick(3);
        Assert.Equal("BCD", ShownEntries(rail));
        Find<Socket>("C").TryToRemoveAll(drop: true);
        Tick(3);

        Assert.Equal("ABD", ShownEntries(rail));
    }

    /// <summary>Returns the names of the entryCount in view from left to right, and asserts that there is no gap between them.</summary>
    private static string ShownEntries(Scrollable rail)
    {
        List<Transform> shown = [.. rail.Transform.Children.Where(entry => entry.GameObject.IsActiveSelf).OrderBy(entry => entry.LocalX)];
        Assert.All(shown.Index(), entry => Assert.Equal(entry.Index * rail.spacing, entry.Item.LocalX, tolerance: 0.001f));
        return string.Concat(shown.Select(entry => entry.Name));
    }

    private Scrollable BuildRail(int entryCount, Scrollable.EmptySockets emptySockets = default) => Build(() =>
    {
        Scrollable rail = AddObject("Rail", 2, 4).AddComponent<Scrollable>();
        rail.items = 3; // in view
        rail.spacing = 2;
        rail.emptySockets = emptySockets;
        foreach (char name in "ABCDE"[..entryCount]) FilledWithToys(AddSocket(2, 4, on: rail, name: name.ToString()), "Dress");
        return rail;
    });
}
