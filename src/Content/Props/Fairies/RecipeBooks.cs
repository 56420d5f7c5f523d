using static Content.Pictures.WitchKitchen;
using Kind = Framework.Custom.CorvelleSecondCauldron.CauldronIngredients;

namespace Content.Fairies;

/// <summary>A book with two recipes for a <see cref="PotionCauldrons">cauldron</see>, one on each page.</summary>
/// <param name="First">The ingredients on the first page, and the creature that they call.</param>
/// <param name="Second">The ingredients on the second page, and the creature that they call.</param>
public sealed record RecipeBook(
    Picture Shut, Picture FirstPage, Picture SecondPage, (Kind[] Asks, Func<Toy> Calls) First, (Kind[] Asks, Func<Toy> Calls) Second)
{
    public static readonly RecipeBook Moon = new(BookMoon, BookMoonPage1, BookMoonPage2,
        ([Kind.water, Kind.mushrooms, Kind.eyes], PotionCreatures.NewBat),
        ([Kind.leaves, Kind.hands, Kind.blood], PotionCreatures.NewJelly));

    public static readonly RecipeBook Frog = new(BookFrog, BookFrogPage1, BookFrogPage2,
        ([Kind.blood, Kind.eyes, Kind.leaves], PotionCreatures.NewDragon),
        ([Kind.hands, Kind.water, Kind.mushrooms], PotionCreatures.NewSnake));

    public static readonly RecipeBook Star = new(BookStar, BookStarPage1, BookStarPage2,
        ([Kind.eyes, Kind.hands, Kind.leaves], PotionCreatures.NewCactus),
        ([Kind.mushrooms, Kind.blood, Kind.water], PotionCreatures.NewYeti));

    public static readonly RecipeBook[] All = [Moon, Frog, Star];

    /// <summary>The tag of books that fit onto a book stand.</summary>
    internal static readonly Asset<SocketTag> BookTag = SocketTagValues.DefineTag("RECIPE_BOOK");

    private const float OPEN_WIDTH = 1.9f; // units
    private const float OPEN_HEIGHT = 1.1f; // units

    /// <summary>The name of the book's picture, by which the cauldron knows it.</summary>
    public string Name => Shut.Value.Name;

    /// <summary>Makes the book, which is shut until it lies on a book stand.</summary>
    public Toy New() => Toy.Loose(Shut, Stuff.Book)
        .Tagged(new SocketHandlerTagData(BookTag)
            .With(Effect.ColliderSize, OPEN_WIDTH, OPEN_HEIGHT).With(Effect.ColliderOffset, 0, OPEN_HEIGHT / 2));

    /// <summary>
    /// Adds the open pages to a book stand. They are those of whichever book lies there: at first, of this one.
    /// </summary>
    /// <param name="place">The place of the book on the stand.</param>
    /// <returns>The film that turns the leaf from the first page to the second.</returns>
    internal ActionGameObjectAnimator AddPages(Piece stand, Holder place, float y)
    {
        Piece open = stand.Thing("Open book", 0, y);
        Piece firstPage = open.Thing("First page");
        Piece[] frames =
        [
            open.Thing("No leaf"),
            open.Thing("Leaf").Layers(BookLeaf1),
            open.Thing("Leaf").Layers(BookLeaf2),
            open.Thing("Leaf").Layers(BookLeaf3),
            open.Thing("Second page"),
        ];
        Piece secondPage = frames[^1];

        ActionConditions openingBook = place.Add<ActionConditions>();
        foreach (RecipeBook book in All)
        {
            Switch isOpen = open.Switch(isOn: book == this)
                .Shows(firstPage.Put(book.FirstPage).IgnoredByFingers()).Shows(secondPage.Put(book.SecondPage).IgnoredByFingers());
            openingBook.If(When.Name.Is(book.Name), isOpen.State.Execute);
            place.Emptied.TurnsOff(isOpen);
        }
        place.Add<SocketActionTransmiter>().OnSocketReceived.Wire(openingBook.Execute);
        return open.Film(secondsEach: 0.09f, frames);
    }
}
