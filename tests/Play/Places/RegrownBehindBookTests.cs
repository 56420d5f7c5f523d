using Content;

namespace Play;

public class RegrownBehindBookTests() : PlaceTest(Hub.Definition)
{
    [Fact]
    public void What_grows_back_while_the_book_is_open_is_where_it_was()
    {
        Draggable toy = Toy("yo-yo");
        Vector2 first = toy.Transform.PositionXY;
        toy.DestroyMe(); // thrown away
        Pass(toy.respawnInterval - 5);
        Press(Part<Clickable>("Book stand/Book")).Up();
        Pass(8);
        Tap("Open book/Close");
        Pass(1);
        AssertNear(first, toy.Transform.PositionXY, within: 0.05f);
    }
}
