namespace Content;

/// <summary>
/// Mannequins, which stand in the shop and wear the same clothes as people. They have a knob for a hat in place of a head, and no hands.
/// </summary>
public static class Mannequins
{
    private const float KNOB_ABOVE_NECK = 18; // pixels from where people have their chin
    private const float HAT_SIZE = 0.62f; // of the size on people
    private const float TOUCH_WIDTH = 120; // pixels: wide enough for clothes that can't be taken off, since these take no touches

    /// <summary>Turns a thing whose pivot is at its foot into a mannequin.</summary>
    /// <param name="size">The kind of people whose clothes look right on it.</param>
    /// <param name="wears">What it wears at first.</param>
    public static CharacterMannequin AsMannequin(this Piece stand, BodyKind size, params Wearable[] wears)
    {
        AddStand(stand, size);
        Piece hips = stand.AddPivot("Figure", 0, -size.LegLength);
        var figure = new Figure(hips, size, skin: null);
        AddSocket("Hat", Board.Box(0, -50, width: 200, height: 220), Depth.Hat, SocketTagValues.CHARACTER_HAT).Scaled(HAT_SIZE);

        // The framework expects these sockets on every body. With no capacity, they take nothing.
        Rect smallestZone = Board.Box(0, 0, width: 1, height: 1);
        AddSocket("Wig", smallestZone, Depth.Wig, SocketTagValues.CHARACTER_WIG).Capacity(0);
        AddSocket("Face", smallestZone, Depth.Glasses, SocketTagValues.CHARACTER_FACE).Capacity(0);
        foreach (Side side in Enum.GetValues<Side>()) figure[Figure.HandTag(side)].Capacity(0);

        CharacterMannequin mannequin = hips.Add<CharacterMannequin>();
        mannequin.characterData = size;
        mannequin.skinColor = Color.White;
        mannequin.socketData = figure.Sockets;
        foreach (Wearable piece in wears.SelectMany(worn => worn.Pieces)) figure[piece.WornAt].AddToy(piece.Make());
        return mannequin;

        Holder AddSocket(string name, Rect zone, Depth depth, SocketTag? tag)
        {
            Vector2 knob = Board.Offset(0, -size.TorsoHeight - KNOB_ABOVE_NECK);
            return figure.Register(hips.AddBodySocket(name, knob, zone, depth, tag));
        }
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
