namespace Content.Animals;

/// <summary>
/// The face of a farm animal, such as a horse or a pig. It blinks, wears hats and glasses, and opens its mouth for food that is held there.
/// All its pictures share one pivot.
/// </summary>
/// <param name="MouthAt">The position of the mouth, in pixels from that pivot.</param>
internal sealed record Muzzle(
    Picture Head, Picture Eyes, Picture Eyelids, Picture Mouth, Picture OpenMouth, (float X, float Y) MouthAt)
{
    private const float FRAME_SECONDS = 0.22f; // a blink lasts one frame
    private const int FRAMES_BETWEEN_BLINKS = 14;

    /// <summary>Adds a head of one picture to an animal.</summary>
    /// <returns>The head.</returns>
    public Piece AddTo(Piece animal, float x, float y) => AddTo(animal.AddGroup("Head", x, y).Layers(Head));

    /// <summary>Adds the face to a head that is there already.</summary>
    /// <returns>The head.</returns>
    public Piece AddTo(Piece head)
    {
        Piece eyes = head.Put(Eyes);
        Piece closedMouth = head.Put(Mouth);
        Piece openMouth = head.Put(OpenMouth).Hidden();
        head.Always().Animates(eyes, FRAME_SECONDS, [.. Enumerable.Repeat(Eyes, FRAMES_BETWEEN_BLINKS), Eyelids]);

        head.AddHeadwearHolders();
        Holder mouth = head.AddMouth(MouthAt.X, MouthAt.Y, width: 110, height: 90);
        mouth.HeldOver.Hides(closedMouth).Shows(openMouth);
        mouth.When(mouth.Socket.draggableExit).Hides(openMouth).Shows(closedMouth);
        return head;
    }
}
