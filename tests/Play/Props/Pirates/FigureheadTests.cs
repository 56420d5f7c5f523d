using Content;

namespace Play;

public class FigureheadTests() : PlaceTest(ShipDeck.Definition)
{
    private static readonly string[] _all = ["Unicorn", "Mermaid", "Lantern_01", "Dolphin"];

    [Fact]
    public void However_fast_they_are_changed_only_one_is_left()
    {
        for (int turn = 1; turn <= 5; turn++)
        {
            Tap("figurehead-button");
            if (turn == 2) WaitSeconds(2);
            if (turn == 2) Assert.True(IsShown("Lantern_01/Light"));
        }
        WaitSeconds(2);
        Assert.Equal(["Mermaid"], _all.Where(IsSeen));
        Assert.False(IsShown("Lantern_01/Light"));
        Assert.Equal(["Mermaid"], _all.Where(name => Part<Clickable>($"Figureheads/{name}").clickableCollider.IsEnabled));
    }

    private static bool IsSeen(string figure) =>
        Part<Transform>($"Figureheads/{figure}").GetComponentsBelow<SpriteRenderer>().Exists(picture => picture.Color.A > 0.01f);
}
