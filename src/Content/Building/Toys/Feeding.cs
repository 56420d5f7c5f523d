using Where = Framework.Extensions.DynamicGetComponent.GetComponentInType;

namespace Content;

/// <summary>
/// Gives animals and dolls a mouth. They wobble when food, a drink or a brush is held to it, and swallow food that is let go there. They
/// can also wear hats and glasses: see <see cref="Headwear"/>.
/// </summary>
public static class Feeding
{
    // The part of an animal that notices food is much larger than its mouth: shares of the animal's width and height, from the top.
    private const float REACH_WIDTH = 0.75f;
    private const float REACH_HEIGHT = 0.5f;

    /// <summary>
    /// Lets an animal eat that is a fixed part of its place. Call this after adding its pictures, and before
    /// <see cref="Touching.Pressed"/>: only then does the touch area keep the room from sliding.
    /// </summary>
    public static Piece Eats(this Piece animal)
    {
        animal.AddMouthAndHeadwear(animal).Wobbles(animal);
        return animal;
    }

    /// <summary>Lets a toy animal eat.</summary>
    internal static Toy Eats(this Toy animal)
    {
        animal.Root.AddMouthAndHeadwear(animal.Look).Wobbles(animal.Look); // the look wobbles, and the mouth stays under the food
        return animal;
    }

    /// <summary>Whether this is an animal that eats.</summary>
    internal static bool HasMouth(this Piece piece) => piece.Parts.Any(part =>
        part.GameObject.GetComponent<Socket>()?.HasTag(SocketTagValues.CHARACTER_MOUTH) == true || part.HasMouth());

    /// <summary>Adds a mouth in the middle of a box that notices food.</summary>
    internal static Holder AddMouth(this Piece animal, float x, float y, float width, float height) =>
        animal.AddMouth(Board.Offset(x, y), Board.Box(x, y, width, height));

    private static Holder AddMouth(this Piece animal, Vector2 position, Rect reach)
    {
        var zone = new Rect(reach.Min - position, reach.Size);
        Piece point = animal.AddGroup("Mouth", Board.Pixels(position.X), -Board.Pixels(position.Y));
        Holder mouth = new Holder(point, zone, [.. Tags.Mouth, Washing.Rubbing]).Swallows();
        mouth.When(mouth.Socket.draggableExit).Puffs(Puff.Hearts, 0, -Board.Pixels(zone.Max.Y));
        return mouth;
    }

    /// <summary>Makes this mouth swallow food. Anything else that comes into the mouth, such as a dummy, stays there.</summary>
    internal static Holder Swallows(this Holder mouth)
    {
        DynamicGetComponent food = mouth.AddFinder<FoodItem>(Where.Children);
        mouth.Received.Event.WireCall(() => food.Supplied<FoodItem>().DestroyDraggable());
        return mouth.ReceivesWithSound(Sounds.Food.Munch[0]);
    }

    /// <summary>Adds a mouth where the pictures show one, and holders for a hat and glasses.</summary>
    /// <returns>The moment at which something is held to the mouth.</returns>
    private static Moment AddMouthAndHeadwear(this Piece animal, Piece pictures)
    {
        Rect whole = pictures.Outline;
        Vector2 size = whole.Size * new Vector2(REACH_WIDTH, REACH_HEIGHT);
        var upperPart = new Rect(whole.Center.X - size.X / 2, whole.Max.Y - size.Y, size.X, size.Y);
        Vector2 position = pictures.FindMouth() ?? upperPart.Center; // FindMouth knows the pictures whose mouth is far aside or low

        // A mouth that is drawn very low is moved up, or it would swallow food that is only put down in front of the animal.
        float lowest = MathF.Min(whole.Min.Y + Board.Units(Board.FINGER_SIZE), upperPart.Center.Y);
        position.Y = MathF.Max(position.Y, lowest);

        Holder mouth = animal.AddMouth(position, Board.Around([upperPart.Min, upperPart.Max, position]));
        pictures.AddHeadwearHolders();
        return mouth.WithoutPreview().HeldOver;
    }
}
