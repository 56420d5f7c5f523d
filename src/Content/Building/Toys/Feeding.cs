using Where = Framework.Extensions.DynamicGetComponent.GetComponentInType;

namespace Content;

/// <summary>
/// Gives animals and dolls a mouth. They wobble when food, a drink or a brush is held to it, and swallow food that is let go there. They
/// can also wear hats and glasses: see <see cref="Headwear"/>.
/// </summary>
/// <remarks>Vectors and boxes are in units and count upwards. Single numbers are pixels and count downwards.</remarks>
public static class Feeding
{
    // Food may be held anywhere to the upper part of an animal. Its width and height are shares of those of the animal.
    private const float UPPER_PART_WIDTH = 0.75f;
    private const float UPPER_PART_HEIGHT = 0.5f;

    /// <summary>
    /// Lets an animal eat that is a fixed part of its place. Call this after adding its pictures, and before <see
    /// cref="Touching.Pressed"/>: a finger on the animal doesn't slide the room only if the animal has its mouth already when it gets its
    /// touch area.
    /// </summary>
    public static Piece Eats(this Piece animal)
    {
        animal.AddMouthAndHeadwear(animal).Wobbles(animal);
        return animal;
    }

    /// <summary>Lets a toy animal eat.</summary>
    internal static Toy Eats(this Toy animal)
    {
        // The mouth is no part of the look. So it stays under the food while the look wobbles.
        animal.Root.AddMouthAndHeadwear(animal.Look).Wobbles(animal.Look);
        return animal;
    }

    /// <summary>Whether this is an animal that eats. Its mouth is a part of it, or of one of its parts.</summary>
    internal static bool HasMouth(this Piece animal) => animal.Parts.Any(part => part.IsMouth() || part.HasMouth());

    private static bool IsMouth(this Piece part) =>
        part.GameObject.GetComponent<Socket>() is { } socket && socket.HasTag(SocketTagValues.CHARACTER_MOUTH);

    /// <summary>Adds a mouth in the middle of a box that notices food.</summary>
    internal static Holder AddMouth(this Piece animal, float x, float y, float width, float height) =>
        animal.AddMouthAt(Board.Offset(x, y), Board.Box(x, y, width, height));

    /// <param name="reach">The box that notices food, from the animal's pivot.</param>
    private static Holder AddMouthAt(this Piece animal, Vector2 position, Rect reach)
    {
        var zone = new Rect(reach.Min - position, reach.Size); // from the mouth
        Piece point = animal.AddGroup("Mouth", Board.Pixels(position.X), -Board.Pixels(position.Y));
        Holder mouth = new Holder(point, zone, [.. Tags.Mouth, Washing.Rubbing]).Swallows();
        mouth.When(mouth.Socket.draggableExit).Puffs(Puff.Hearts, 0, -Board.Pixels(zone.Max.Y)); // also for what wasn't eaten
        return mouth;
    }

    /// <summary>Makes this mouth swallow food. Anything else that comes into the mouth, such as a dummy, stays there.</summary>
    internal static Holder Swallows(this Holder mouth)
    {
        DynamicGetComponent food = mouth.AddFinder<FoodItem>(Where.Children);
        mouth.Received.Event.WireCall(() => food.Supplied<FoodItem>().DestroyDraggable());
        return mouth.ReceivesWithSound(Sounds.Food.Munch[0]); // a socket has only one sound
    }

    /// <summary>Adds a mouth where the pictures show one, and holders for a hat and glasses.</summary>
    /// <returns>The moment at which something is held to the mouth.</returns>
    private static Moment AddMouthAndHeadwear(this Piece animal, Piece pictures)
    {
        Rect upperPart = UpperPartOf(pictures.Outline);
        Vector2 position = MouthPositionOn(pictures, upperPart);
        Rect reach = Board.Around([upperPart.Min, upperPart.Max, position]); // some mouths are outside the upper part
        Holder mouth = animal.AddMouthAt(position, reach);
        pictures.AddHeadwearHolders();
        return mouth.WithoutPreview().HeldOver;
    }

    private static Rect UpperPartOf(Rect whole)
    {
        Vector2 size = whole.Size * new Vector2(UPPER_PART_WIDTH, UPPER_PART_HEIGHT);
        return new Rect(whole.Center.X - size.X / 2, whole.Max.Y - size.Y, size.X, size.Y);
    }

    private static Vector2 MouthPositionOn(Piece pictures, Rect upperPart)
    {
        Vector2 drawn = pictures.FindMouth() ?? upperPart.Center;

        // A mouth that is drawn very low is moved up, or it would swallow food that is only put down in front of the animal.
        float fingerAboveFoot = pictures.Outline.Min.Y + Board.Units(Board.FINGER_SIZE);
        float lowest = MathF.Min(fingerAboveFoot, upperPart.Center.Y);
        return new Vector2(drawn.X, MathF.Max(drawn.Y, lowest));
    }
}
