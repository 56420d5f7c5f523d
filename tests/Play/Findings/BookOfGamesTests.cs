using Content;
using Framework.Custom;

namespace Play;

public class BookOfGamesTests() : PlaceTest(Hub.Definition)
{
    [Fact]
    public void An_open_book_has_no_window_of_a_bubble_over_its_pages()
    {
        Tap("Talloway Zoo");
        Find<StreetPopUp>();
        Tap("Book stand/Book");
        Pass(1);
        Assert.True(IsShown("Open book"));
        Assert.Empty(Scenes.FindComponents<StreetPopUp>());
    }
}
