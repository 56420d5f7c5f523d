namespace Content;

/// <summary>The shop's dummies, which wear what people wear.</summary>
public static class Mannequins
{
    private const float KNOB_ABOVE_CHIN = 18;
    private const float HAT_SIZE = 0.62f;
    private const float DRESSED_WIDTH = 120; // clothes that stay on take no touch themselves

    /// <summary>Makes a thing, from its foot, a dummy that wears clothes, and a hat on its knob.</summary>
    public static CharacterMannequin AsMannequin(this Piece stand, BodyKind size, params Wearable[] wears)
    {
        Picture picture = size.Age < CharacterAge.Child ? Pictures.Shop.MannequinAdult : Pictures.Shop.MannequinChild;
        stand.AddLayer("Stand", picture, Depth.Stand);
        float height = Board.Pixels(picture.DrawnArea.Height);
        stand.TouchArea(0, -height / 2, DRESSED_WIDTH, height).Answers(Sounds.Tap.Wood);

        Piece hips = stand.Joint("Figure", 0, -size.LegLength);
        var figure = new Figure(hips, size, skin: null);
        OnTheKnob("Hat", Board.Box(0, -50, 200, 220), Depth.Hat, SocketTagValues.CHARACTER_HAT).Scaled(HAT_SIZE);

        // It has neither a head nor hands.
        OnTheKnob("Wig", Board.Box(0, 0, 1, 1), Depth.Wig, SocketTagValues.CHARACTER_WIG).Capacity(0);
        OnTheKnob("Face", Board.Box(0, 0, 1, 1), Depth.Glasses, SocketTagValues.CHARACTER_FACE).Capacity(0);
        foreach (Side side in Enum.GetValues<Side>()) figure[Figure.HandTag(side)].Capacity(0);

        CharacterMannequin mannequin = hips.Add<CharacterMannequin>();
        mannequin.characterData = size;
        mannequin.skinColor = Color.White;
        mannequin.socketData = figure.Sockets;
        foreach (Wearable piece in wears.SelectMany(worn => worn.Pieces)) figure[piece.WornAt].Take(piece.Make());
        return mannequin;

        Holder OnTheKnob(string name, Rect zone, Depth depth, SocketTag? tag) =>
            figure.Register(hips.AddBodySocket(name, Board.Offset(0, -size.TorsoHeight - KNOB_ABOVE_CHIN), zone, depth, tag));
    }
}
