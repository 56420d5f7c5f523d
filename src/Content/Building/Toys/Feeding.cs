using Where = Framework.Extensions.DynamicGetComponent.GetComponentInType;

namespace Content;

/// <summary>
/// Animals and dolls eat and drink what is held to them, and swallow the food that is let go there. They are as glad of a brush there.
/// All of them wear hats and glasses, too: see <see cref="Headwear"/>.
/// </summary>
public static class Feeding
{
    // From above, feel food besides its mouth.
    private const float OF_ITS_WIDTH = 0.75f;
    private const float OF_ITS_HEIGHT = 0.5f;

    /// <summary>This animal of the scenery eats. Said after its pictures, and before its touches, which then keep the finger.</summary>
    public static Piece Eats(this Piece animal)
    {
        animal.FedOver(animal).Wobbles(animal);
        return animal;
    }

    /// <summary>The same of a toy that is <see cref="Toy.Alive"/>.</summary>
    internal static Toy Eats(this Toy animal)
    {
        animal.Root.FedOver(animal.Look).Wobbles(animal.Look); // while that hops, the mouth stays under the food
        return animal;
    }

    /// <summary>Whether it is an animal that eats.</summary>
    internal static bool HasMouth(this Piece piece) => piece.Parts.Any(part =>
        part.GameObject.GetComponent<Socket>()?.HasTag(SocketTagValues.CHARACTER_MOUTH) == true || part.HasMouth());

    /// <summary>Adds a mouth, by the middle of the box that feels food.</summary>
    internal static Holder AddMouth(this Piece animal, float x, float y, float width, float height) =>
        animal.AddMouth(Board.Offset(x, y), Board.Box(x, y, width, height));

    private static Holder AddMouth(this Piece animal, Vector2 at, Rect reach)
    {
        var around = new Rect(reach.Min - at, reach.Size);
        Piece point = animal.Thing("Mouth", Board.Pixels(at.X), -Board.Pixels(at.Y));
        Holder mouth = new Holder(point, around, [.. Tags.Mouth, Washing.Rubbing]).Swallows();
        mouth.When(mouth.Socket.draggableExit).Puffs(Puff.Hearts, 0, -Board.Pixels(around.Max.Y));
        return mouth;
    }

    /// <summary>Food that is let go over it is gone, and grows back at home. Anything else, such as a dummy, stays in it.</summary>
    internal static Holder Swallows(this Holder mouth)
    {
        DynamicGetComponent food = mouth.Finder<FoodItem>(Where.Children);
        mouth.Received.Event.WireCall(() => food.Supplied<FoodItem>().DestroyDraggable());
        return mouth.Sounding(Sounds.Food.Munch[0]);
    }

    private static Moment FedOver(this Piece animal, Piece pictures)
    {
        Rect whole = pictures.Outline;
        Vector2 size = whole.Size * new Vector2(OF_ITS_WIDTH, OF_ITS_HEIGHT);
        // What is set down before it is not meant for it: so its mouth is a finger above its foot, however low that is drawn.
        var upper = new Rect(whole.Center.X - size.X / 2, whole.Max.Y - size.Y, size.X, size.Y);
        float lowest = MathF.Min(whole.Min.Y + Board.Units(Board.FINGER), upper.Center.Y);
        Vector2 at = pictures.FindMouth() ?? upper.Center; // a turtle's is far ahead, and an octopus' low
        at.Y = MathF.Max(at.Y, lowest);
        Holder mouth = animal.AddMouth(at, Board.Around([upper.Min, upper.Max, at]));
        pictures.WearsThings();
        return mouth.WithoutPreview().Entered;
    }
}
