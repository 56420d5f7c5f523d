using static Content.Pictures.Stable;

namespace Content.Castle;

/// <summary>A unicorn on show. At a button the next colours run over it, from tail to horn.</summary>
public static class Unicorns
{
    private const string POST = "Paint post";
    private const string BUTTON = "Paint button";
    private const string PART = "Unicorn's part ";
    private const float LIT_FOR = 1.6f; // seconds: about as long as the colours run

    private static readonly Puff _paint =
        new("Unicorn paint", new(PaintSplash) { Count = 8, Size = 0.3f, Speed = 3, Gravity = 0.7f, Seconds = 0.8f, Fan = 70 });

    // One of each for every press of the button, round and round.
    private static readonly Color[] _coats = Colours(0xffd3e0, 0xfff0c0, 0xc9f0d0, 0xd9ccff, 0x9fd9f5, 0xffffff);
    private static readonly Color[] _manes = Colours(0xa98be8, 0xff9f5a, 0x5cc2b0, 0x6f93e0, 0xff8fae, 0xffe27a);
    private static readonly Color[] _horns = Colours(0xffc94d, 0xff8fae, 0xffe27a, 0xffb9c9, 0xfff3b0, 0xa98be8);

    private static readonly Fitting _painting = Fitting.Of<CorvelleThreeElementsColorChange>(POST, (paint, props) =>
    {
        paint.Button = props.Find<Clickable>(BUTTON);
        paint.MaxelementsCount = _coats.Length;
        paint.ColoringElements =
        [
            Run(_manes, 0, 1), Run(_coats, 1, 5), // tail; legs and body
            Run(_manes, 6, 1), Run(_coats, 7, 1), // mane; face
            Run(_manes, 8, 1), Run(_horns, 9, 1), // forelock; horn
        ];

        ColoringElement Run(Color[] colours, int first, int count) => new()
        {
            ColorArray = colours,
            Elements = [.. Enumerable.Range(first, count).Select(part => props.Find<Transform>(PART + part))],
        };
    });

    /// <returns>Its back.</returns>
    public static Holder AddUnicorn(this Stage room, float x, float y)
    {
        Piece look = room.Stand("Unicorn", x, y, shadow: 90).Thing("Look");
        HorseFigure unicorn = new(look, HorseFigure.Breed.Horse, _coats[0], _manes[0], _horns[0]);
        unicorn.Head.Put(HorseBridle);
        foreach ((int index, Piece part) in unicorn.FromTailToHorn.Index()) part.Marked(PART + index);

        look.TouchArea(0, -130, 170, 130).Pressed().Hops(height: 30).Swings(unicorn.Head, degrees: 14)
            .Sounds(Sounds.Animal.Horse).Puffs(Puff.Sparkles, 88, -300);
        look.TickledWithin(look.Outline).Sounds(Sounds.Animal.Horse).Swings(unicorn.Head, degrees: 14).Puffs(Puff.Hearts, 0, -220);
        unicorn.Back.Given.Sounds(Sounds.Magic.Sparkle).Hops(look, height: 24).Puffs(Puff.Hearts);
        return unicorn.Back;
    }

    public static void AddPaintButton(this Stage room, float x, float y)
    {
        Piece post = room.Stand(POST, x, y, shadow: 46).Layers(PaintPost).Marked(POST);
        Moment press = post.Button(PaintButton, PaintButtonPressed, 0, -124);
        Piece button = press.Owner.Marked(BUTTON);
        press.Flashes(button.Put(PaintButtonLit), LIT_FOR).Sounds(Sounds.Magic.Appear).Puffs(_paint, 0, -30)
            .CountsAsTap();
    }

    private static Color[] Colours(params int[] colours) => [.. colours.Select(colour => Color.Hex(colour))];
}
