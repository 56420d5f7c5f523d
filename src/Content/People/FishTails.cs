namespace Content;

/// <summary>What people have under water in place of legs: one size for all but babies.</summary>
public static class FishTails
{
    private const float FLUKE_SWING = 10; // degrees
    private const float FIN_SWING = 6; // degrees
    private const float OWN_LIGHT = 0.4f; // as much as its wearer has
    private const int SWINGS = 4; // while its wearer bobs up and down once

    private static readonly AnimationCurve _waving = AnimationCurve.Through(
        [.. Enumerable.Range(0, 4 * SWINGS + 1).Select(i => (i / (4f * SWINGS), MathF.Sin(i * MathF.PI / 2)))]);

    private static readonly Shape _grown = new(HungAt: 0.1f, new(-1, 72), new(51, 26), SittingAngle: 98, new(29, 4), new(33, 6));
    private static readonly Shape _small = new(HungAt: 0, new(3, 29), new(32, 4), SittingAngle: 120, new(27, 0), new(29, 2));

    private static readonly Asset<GameObject>[] _normal =
        [.. new[] { "mermaid", "clownfish", "shark", "rainbow", "koi", "orca", "dragon", "seahorse" }.Select(_grown.Define)];

    private static readonly Asset<GameObject>[] _baby =
        [.. new[] { "baby-tadpole", "baby-goldfish", "baby-seal", "baby-whale", "baby-pearl" }.Select(_small.Define)];

    private static readonly Asset<CorvelleManagerData> _data = new("Managers/CorvelleManagerData", () => new CorvelleManagerData
    {
        underwaterGravity = 0.25f,
        normalFishTails = [.. _normal.Select(tail => tail.Value.GetRequiredComponent<CharacterFishTail>())],
        babyFishTails = [.. _baby.Select(tail => tail.Value.GetRequiredComponent<CharacterFishTail>())],
        underwaterRooms = [SeaBed.Definition.Name],
    });

    public static readonly Asset<CorvelleManager> Manager =
        new("Managers/CorvelleManager", () => new CorvelleManager { corvelleManagerData = _data.Value });

    /// <summary>Where the fins are on a tail that hangs down, and on one that sits, in pixels from the hips.</summary>
    /// <param name="HungAt">How far above the hips such a tail is put on, in units.</param>
    private sealed record Shape(
        float HungAt, Vector2 Fluke, Vector2 SittingFluke, float SittingAngle, Vector2 Fin, Vector2 SittingFin)
    {
        public Asset<GameObject> Define(string name) => new($"Fish tails/{name}", () =>
        {
            Piece root = Piece.Wrap(new GameObject(name)).Glowing(OWN_LIGHT);
            Piece fish = root.Joint("Fish", 0, Board.Pixels(HungAt));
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
            rotationOne = SittingAngle,
            pattern = _waving,
            strength = FLUKE_SWING,
            strengthOne = FLUKE_SWING,
        };

        private IEnumerable<CharacterFishTail.SpriteLayer> AddFins(Piece fish, string name)
        {
            if (Pictures.Find($"tails/{name}-fin") is not { } fin) yield break;
            foreach (Side side in Enum.GetValues<Side>())
            {
                yield return new()
                {
                    renderer = fish.AddLayer($"Fin {side}", fin, Depth.TrouserTop + 1).Scaled((int)side, 1).Renderer,
                    offsetZero = Board.Offset(Fin.X * (int)side, Fin.Y),
                    offsetOne = Board.Offset(SittingFin.X * (int)side, SittingFin.Y),
                    pattern = _waving,
                    strength = FIN_SWING * (int)side,
                    strengthOne = FIN_SWING * (int)side,
                };
            }
        }
    }
}
