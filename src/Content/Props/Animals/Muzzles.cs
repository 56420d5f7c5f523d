namespace Content.Animals;

/// <summary>The heads of farm animals. They blink, and eat whatever food is held to their mouths.</summary>
/// <param name="Bite">Where the mouth is, from the pivot that all these pictures share.</param>
internal sealed record Muzzle(
    Picture Head, Picture Eyes, Picture Eyelids, Picture Mouth, Picture OpenMouth, (float X, float Y) Bite)
{
    private const float A_LOOK = 0.22f; // seconds
    private const int LOOKS = 14; // to a blink

    /// <summary>Adds it to an animal; gives the head.</summary>
    public Piece AddTo(Piece animal, float x, float y) => AddTo(animal.Thing("Head", x, y).Layers(Head));

    /// <summary>Adds all but the head itself, which is made up of several pictures.</summary>
    public Piece AddTo(Piece head)
    {
        Piece eyes = head.Put(Eyes);
        Piece lips = head.Put(Mouth);
        Piece open = head.Put(OpenMouth).Hidden();
        head.Always().Flickers(eyes, A_LOOK, [.. Enumerable.Repeat(Eyes, LOOKS), Eyelids]);

        head.WearsThings();
        Holder mouth = head.AddMouth(Bite.X, Bite.Y, 110, 90);
        mouth.Entered.Hides(lips).Shows(open);
        mouth.When(mouth.Socket.draggableExit).Hides(open).Shows(lips);
        return head;
    }
}
