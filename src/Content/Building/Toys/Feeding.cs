using Where = Framework.Extensions.DynamicGetComponent.GetComponentInType;

namespace Content;

/// <summary>
/// Animals and dolls eat and drink what is held to them, and swallow the food that is let go there. They are as glad of a brush there.
/// All of them wear hats and glasses, too: see <see cref="Headwear"/>.
/// </summary>
public static class Feeding
{
    private const float OF_ITS_WIDTH = 0.75f, OF_ITS_HEIGHT = 0.5f; // from above, feel food where its mouth is not a part by itself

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
    internal static Holder AddMouth(this Piece animal, float x, float y, float width, float height)
    {
        Holder mouth = new Holder(animal.Thing("Mouth", x, y), Board.Box(0, 0, width, height), [.. Tags.Mouth, Washing.Rubbing]).Swallows();
        mouth.When(mouth.Socket.draggableExit).Puffs(Puff.Hearts, 0, -height / 2);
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
        float middle = whole.Max.Y - size.Y / 2; // what is set down before it is not meant for it
        Holder mouth =
            animal.AddMouth(Board.Pixels(whole.Center.X), -Board.Pixels(middle), Board.Pixels(size.X), Board.Pixels(size.Y));
        pictures.WearsThings();
        return mouth.WithoutPreview().Entered;
    }
}
