using static Content.Pictures.WitchKitchen;
using Ingredient = Framework.Custom.CorvelleSecondCauldron.CauldronIngredients;

namespace Content.Fairies;

/// <summary>
/// A toy book with a recipe on each of its two pages. Put onto the book stand of a <see cref="PotionCauldrons">cauldron</see>, the book
/// opens, and the cauldron asks for the ingredients on the open page.
/// </summary>
/// <param name="Shut">The picture of the book while it is shut.</param>
public sealed record RecipeBook(Picture Shut, RecipeBook.Recipe First, RecipeBook.Recipe Second)
{
    public static readonly RecipeBook Moon = new(BookMoon,
        new(BookMoonPage1, [Ingredient.water, Ingredient.mushrooms, Ingredient.eyes], PotionCreatures.NewBat),
        new(BookMoonPage2, [Ingredient.leaves, Ingredient.hands, Ingredient.blood], PotionCreatures.NewJelly));

    public static readonly RecipeBook Frog = new(BookFrog,
        new(BookFrogPage1, [Ingredient.blood, Ingredient.eyes, Ingredient.leaves], PotionCreatures.NewDragon),
        new(BookFrogPage2, [Ingredient.hands, Ingredient.water, Ingredient.mushrooms], PotionCreatures.NewSnake));

    public static readonly RecipeBook Star = new(BookStar,
        new(BookStarPage1, [Ingredient.eyes, Ingredient.hands, Ingredient.leaves], PotionCreatures.NewCactus),
        new(BookStarPage2, [Ingredient.mushrooms, Ingredient.blood, Ingredient.water], PotionCreatures.NewYeti));

    public static readonly RecipeBook[] All = [Moon, Frog, Star];

    /// <summary>The tag by which the books fit onto a book stand.</summary>
    internal static readonly Asset<SocketTag> BookTag = SocketTagValues.DefineTag("RECIPE_BOOK");

    // The size of an open book, in units.
    private const float OPEN_WIDTH = 1.9f;
    private const float OPEN_HEIGHT = 1.1f;

    /// <summary>The name of the book's picture, by which cauldron and book stand recognise the book.</summary>
    public string Name => Shut.Value.Name;

    /// <summary>Makes the toy. It is shut until it lies on a book stand, where its touch area grows to the size of the open book.</summary>
    public Toy New() => Toy.FromPicture(Shut, Stuff.Book)
        .FitsInto(new SocketHandlerTagData(BookTag)
            .With(Effect.ColliderSize, OPEN_WIDTH, OPEN_HEIGHT).With(Effect.ColliderOffset, 0, OPEN_HEIGHT / 2));

    /// <summary>Adds the pages of all books to a book stand. It shows those of the book that lies there.</summary>
    /// <param name="place">The holder for the book on the stand.</param>
    /// <param name="y">The height of the holder.</param>
    /// <param name="first">The book that lies there at first.</param>
    /// <returns>The animation that turns the leaf from the first page to the second.</returns>
    internal static ActionGameObjectAnimator AddPages(Piece stand, Holder place, float y, RecipeBook first)
    {
        // The first page is always shown. The second page is the last picture of the turning leaf, and covers the first one.
        Piece open = stand.AddGroup("Open book", 0, y);
        Piece firstPage = open.AddGroup("First page");
        Piece noLeaf = open.AddGroup("No leaf");
        Piece risingLeaf = open.AddGroup("Leaf").Layers(BookLeaf1);
        Piece uprightLeaf = open.AddGroup("Leaf").Layers(BookLeaf2);
        Piece fallingLeaf = open.AddGroup("Leaf").Layers(BookLeaf3);
        Piece secondPage = open.AddGroup("Second page");

        // Each book has a switch that shows its pages. When a book comes onto the stand, the conditions compare its name with those of all
        // books, and turn on its switch.
        ActionConditions openingBook = place.Add<ActionConditions>();
        foreach (RecipeBook book in All)
        {
            Switch isOpen = open.AddSwitch(isOn: book == first)
                .Shows(firstPage.Put(book.First.Page).IgnoredByFingers()).Shows(secondPage.Put(book.Second.Page).IgnoredByFingers());
            openingBook.If(When.Name.Is(book.Name), isOpen.State.Execute);
            place.ThingLeft.TurnsOff(isOpen);
        }

        // This component makes the new book the target of the conditions, so that they ask for its name.
        place.Add<SocketActionTransmiter>().OnSocketReceived.Wire(openingBook.Execute);
        return open.AddPartAnimation(secondsEach: 0.09f, noLeaf, risingLeaf, uprightLeaf, fallingLeaf, secondPage);
    }

    /// <summary>One page of a book.</summary>
    /// <param name="Page">The picture of the page, which shows the ingredients.</param>
    /// <param name="NewCreature">Makes the creature that comes out of the cauldron once it has got all ingredients.</param>
    public sealed record Recipe(Picture Page, Ingredient[] Ingredients, Func<Toy> NewCreature);
}
