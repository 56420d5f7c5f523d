using Content;

namespace Play;

public class ClubLightTests() : PlaceTest(Club.Definition)
{
    private static readonly string[] _switchedLamps = ["ceiling-lamp-on", "floor-lamp-on", "neon-note-on", "star-lamp-on"];

    private static IEnumerable<string> LitLamps =>
        All<SpriteRenderer>().Select(shown => shown.Sprite?.Name ?? "").Intersect(_switchedLamps).Order();

    [Fact]
    public void One_switch_works_lamps_of_every_kind_and_finds_each_as_it_was_left()
    {
        Assert.Empty(LitLamps);

        Tap("Light switch");
        WaitSeconds(0.5f);
        Assert.Equal(_switchedLamps, LitLamps);

        Tap("Star lamp");
        LeaveAndComeBack();
        Assert.Equal(_switchedLamps[..^1], LitLamps);
        Tap("Light switch");
        WaitSeconds(0.5f);
        LeaveAndComeBack();
        Assert.Empty(LitLamps);
        Assert.True(IsShown("light-switch-off"));
    }
}
