namespace Content;

/// <summary>
/// Mannequins, which stand in the shop and wear the same clothes as people. They have a knob for a hat in place of a head, and no hands.
/// </summary>
public static class Mannequins
{
    private const float KNOB_ABOVE_CHIN = 18; // pixels above the height at which people have their chin
    private const float HAT_SCALE = 0.62f; // of the size on people
    private const float TOUCH_WIDTH = 120; // pixels: wide enough for clothes that can't be taken off, since these take no touches

    /// <summary>Turns a thing whose pivot is at its foot into a mannequin.</summary>
    /// <param name="size">The kind of people whose clothes look right on it.</param>
    /// <param name="wears">What it wears at first.</param>
    public static CharacterMannequin AsMannequin(this Piece stand, BodyKind size, params Wearable[] wears)
    {
        AddStand(stand, size);
        Piece hips = stand.AddPivot("Figure", 0, -size.LegLength);
        var figure = new Figure(hips, size, skin: null);
        AddKnob(figure, hips, size);

        CharacterMannequin mannequin = hips.Add<CharacterMannequin>();
        mannequin.characterData = size;
        mannequin.skinColor = Color.White; // is never seen, because the body has no pictures
        mannequin.socketData = figure.Sockets;
        foreach (Wearable piece in wears.SelectMany(worn => worn.Pieces)) figure[piece.WornAt].AddToy(piece.Make());
        return mannequin;
    }

    /// <summary>Adds the socket for a hat, and those that take nothing because a mannequin has neither face nor hands.</summary>
    private static void AddKnob(Figure figure, Piece hips, BodyKind size)
    {
        Vector2 knob = Board.Offset(0, -size.TorsoHeight - KNOB_ABOVE_CHIN);
        Rect hatZone = Board.Box(0, -50, width: 200, height: 220);
        Holder hat = hips.AddBodySocket("Hat", knob, hatZone, Depth.Hat, SocketTagValues.CHARACTER_HAT);
        figure.Register(hat).Scaled(HAT_SCALE);

        // The framework expects these sockets on every body. With no capacity, they take nothing.
        Rect smallestZone = Board.Box(0, 0, width: 1, height: 1);
        Holder wig = hips.AddBodySocket("Wig", knob, smallestZone, Depth.Wig, SocketTagValues.CHARACTER_WIG);
        figure.Register(wig).Capacity(0);
        Holder face = hips.AddBodySocket("Face", knob, smallestZone, Depth.Glasses, SocketTagValues.CHARACTER_FACE);
        figure.Register(face).Capacity(0);
        foreach (Side side in Enum.GetValues<Side>()) figure[Figure.HandTag(side)].Capacity(0);
    }

    private static void AddStand(Piece stand, BodyKind size)
    {
        bool isGrown = size.Age is CharacterAge.Adult or CharacterAge.Teen;
        Picture picture = isGrown ? Pictures.Shop.MannequinAdult : Pictures.Shop.MannequinChild;
        stand.AddLayer("Stand", picture, Depth.Stand);
        float height = Board.Pixels(picture.DrawnArea.Height);
        stand.TouchArea(0, -height / 2, TOUCH_WIDTH, height).WobblesWhenPressed(Sounds.Tap.Wood);
    }
}
