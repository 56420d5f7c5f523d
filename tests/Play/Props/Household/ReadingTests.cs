using Content;
using Content.Household;
using Content.Pirates;
using Content.Toys;
using Content.Water;

namespace Play;

public class ReadingTests : PropTest
{
    public static TheoryData<string, Func<ToyKind>, string> Papers => new()
    {
        { "closed book", () => Reading.ClosedBook, "red-book-open" },
        { "letter", () => LetterBoxes.Letter, "page-with-curl" },
        { "bottle", () => SeaFinds.BottleLetter, "letter-open" },
        { "scroll", () => Treasures.Scroll, "letter-open" },
        { "parcel", () => LetterBoxes.Parcel, "parcel-open" },
        { "present", () => Presents.Frog, "present-open" },
    };

    [Theory, MemberData(nameof(Papers))]
    public void A_tap_opens_what_is_shut(string name, Func<ToyKind> kind, string inside)
    {
        Furnish(room => room.AddToy(kind(), 683, 700).Named(name));
        Assert.False(IsShown(inside));
        Tap(Toy(name));
        Assert.True(IsShown(inside));
    }
}
