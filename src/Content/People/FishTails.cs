namespace Content;

/// <summary>
/// The fish tails that people have under water in place of their legs. There are some for babies, and some for everybody else. Fluke and
/// fins swing while the wearer floats.
/// </summary>
public static class FishTails
{
    private const float FLUKE_SWING = 10; // degrees to either side
    private const float FIN_SWING = 6; // degrees to either side
    private const float OWN_LIGHT = 0.4f; // how much the tail glows in the dark: as much as people do, so that it is as bright as the body

    // The swings of fluke and fins while the wearer bobs up and down once.
    private static readonly AnimationCurve _waving = MakeWaves(count: 4);

    private static readonly TailShape _shapeForMost = new(RaisedBy: 0.1f,
        Fluke: new(-1, 72), SittingFluke: new(51, 26), SittingFlukeAngle: 98, Fin: new(29, 4), SittingFin: new(33, 6));
    private static readonly TailShape _shapeForBabies = new(RaisedBy: 0,
        Fluke: new(3, 29), SittingFluke: new(32, 4), SittingFlukeAngle: 120, Fin: new(27, 0), SittingFin: new(29, 2));

    // The names are those of the pictures. They are also saved, as the tail that somebody wears.
    private static readonly Asset<GameObject>[] _normal =
        [.. new[] { "mermaid", "clownfish", "shark", "rainbow", "koi", "orca", "dragon", "seahorse" }.Select(_shapeForMost.Define)];

    private static readonly Asset<GameObject>[] _baby =
        [.. new[] { "baby-tadpole", "baby-goldfish", "baby-seal", "baby-whale", "baby-pearl" }.Select(_shapeForBabies.Define)];

    private static readonly Asset<CorvelleManagerData> _data = new("Managers/CorvelleManagerData", () => new CorvelleManagerData
    {
        underwaterGravity = 0.25f, // of the usual gravity
        normalFishTails = [.. _normal.Select(tail => tail.Value.GetRequiredComponent<CharacterFishTail>())],
        babyFishTails = [.. _baby.Select(tail => tail.Value.GetRequiredComponent<CharacterFishTail>())],
        underwaterRooms = [SeaBed.Definition.Name],
    });

    /// <summary>The manager that puts the tails on people when they come into a place under water.</summary>
    public static readonly Asset<CorvelleManager> Manager =
        new("Managers/CorvelleManager", () => new CorvelleManager { corvelleManagerData = _data.Value });

    /// <summary>Makes a curve of waves between -1 and 1, which has a key at each highest, middle and lowest point.</summary>
    private static AnimationCurve MakeWaves(int count)
    {
        const int KEYS_PER_WAVE = 4;
        const float QUARTER_TURN = MathF.PI / 2;

        var keys = new (float Time, float Value)[KEYS_PER_WAVE * count + 1];
        for (int i = 0; i < keys.Length; i++) keys[i] = (i / (float)(KEYS_PER_WAVE * count), MathF.Sin(i * QUARTER_TURN));
        return AnimationCurve.Through(keys);
    }

    /// <summary>
    /// Where the fluke and the left fin are, while the wearer stands and while they sit. Positions are pixels to the right and down from
    /// the hips. The right fin mirrors the left one.
    /// </summary>
    /// <param name="RaisedBy">
    /// How far above the hips <see cref="CharacterFishTail"/> puts such a tail, in units. The pictures are lowered by as much.
    /// </param>
    /// <param name="SittingFlukeAngle">Degrees counter-clockwise. While the wearer stands, the fluke isn't turned.</param>
    private sealed record TailShape(
        float RaisedBy, Vector2 Fluke, Vector2 SittingFluke, float SittingFlukeAngle, Vector2 Fin, Vector2 SittingFin)
    {
        /// <summary>Defines the tail of this shape whose pictures have this name.</summary>
        public Asset<GameObject> Define(string name) => new($"Fish tails/{name}", () =>
        {
            Piece root = Piece.Wrap(new GameObject(name)).Glowing(OWN_LIGHT);
            Piece fish = root.AddPivot("Fish", 0, Board.Pixels(RaisedBy));

            // In the names of this component's fields, Zero stands for a wearer who stands, and One for a wearer who sits.
            CharacterFishTail tail = root.Add<CharacterFishTail>();
            tail.mainSpriteZero = Pictures.Named($"tails/{name}");
            tail.mainSpriteOne = Pictures.Named($"tails/{name}-sitting");
            tail.mainRenderer = fish.AddLayer("Tail", Pictures.Named($"tails/{name}"), Depth.TrouserTop).Renderer;
            tail.layers = [AddFluke(fish, name), .. AddFins(fish, name)];
            return root.GameObject;
        });

        private CharacterFishTail.SpriteLayer AddFluke(Piece fish, string name) => new()
        {
            renderer = fish.AddLayer("Fluke", Pictures.Named($"tails/{name}-fluke"), Depth.Leg).Renderer,
            offsetZero = Board.Offset(Fluke.X, Fluke.Y),
            offsetOne = Board.Offset(SittingFluke.X, SittingFluke.Y),
            rotationOne = SittingFlukeAngle,
            pattern = _waving,
            strength = FLUKE_SWING,
            strengthOne = FLUKE_SWING,
        };

        /// <summary>Adds a fin on each side, if the tail has a picture for them.</summary>
        private CharacterFishTail.SpriteLayer[] AddFins(Piece fish, string name)
        {
            if (Pictures.Find($"tails/{name}-fin") is not { } picture) return [];
            return Array.ConvertAll(Enum.GetValues<Side>(), side => AddFin(fish, picture, side));
        }

        private CharacterFishTail.SpriteLayer AddFin(Piece fish, Picture picture, Side side)
        {
            int outwards = (int)side; // -1 or 1: the sign of x on this side
            return new()
            {
                renderer = fish.AddLayer($"Fin {side}", picture, Depth.TrouserTop + 1).Scaled(outwards, 1).Renderer,
                offsetZero = Board.Offset(Fin.X * outwards, Fin.Y),
                offsetOne = Board.Offset(SittingFin.X * outwards, SittingFin.Y),
                pattern = _waving,
                strength = FIN_SWING * outwards,
                strengthOne = FIN_SWING * outwards,
            };
        }
    }
}
