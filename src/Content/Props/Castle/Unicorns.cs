using static Content.Pictures.Stable;

namespace Content.Castle;

/// <summary>A unicorn to ride and to pet, and a button that lets the next colours run over it, from its tail to its horn.</summary>
public static class Unicorns
{
    // The names by which the paint finds its post, its button and what it colours. Saved places contain them, so they can't be changed.
    private const string POST = "Paint post";
    private const string BUTTON = "Paint button";
    private const string PART = "Unicorn's part "; // followed by the part's index in HorseFigure.FromTailToHorn

    private static readonly Puff _paint =
        new("Unicorn paint", new(PaintSplash) { Count = 8, Size = 0.3f, Speed = 3, Gravity = 0.7f, Seconds = 0.8f, SpreadDegrees = 70 });

    // Each press of the button leads to the next colour of each list, and after the last to the first. All lists must be equally long.
    private static readonly Color[] _coats = Colors(0xffd3e0, 0xfff0c0, 0xc9f0d0, 0xd9ccff, 0x9fd9f5, 0xffffff);
    private static readonly Color[] _manes = Colors(0xa98be8, 0xff9f5a, 0x5cc2b0, 0x6f93e0, 0xff8fae, 0xffe27a);
    private static readonly Color[] _horns = Colors(0xffc94d, 0xff8fae, 0xffe27a, 0xffb9c9, 0xfff3b0, 0xa98be8);

    // Adds the component that colours the unicorn, which is never saved. Nothing else reads this field: the game finds it by its type, and
    // runs it at each visit of a place with a paint post.
    private static readonly Fitting _painting = Fitting.AtEachVisit<CorvelleThreeElementsColorChange>(POST, (paint, props) =>
    {
        paint.Button = props.Find<Clickable>(BUTTON);
        paint.MaxelementsCount = _coats.Length; // the number of colours in each list

        // The numbers are indices in HorseFigure.FromTailToHorn. The colours reach the parts in this order.
        paint.ColoringElements =
        [
            TakesTurns(_manes, 0), // tail
            TakesTurns(_coats, 1, 2, 3, 4, 5), // legs and body
            TakesTurns(_manes, 6), // mane
            TakesTurns(_coats, 7), // face
            TakesTurns(_manes, 8), // forelock
            TakesTurns(_horns, 9), // horn
        ];

        ColoringElement TakesTurns(Color[] colors, params int[] parts) =>
            new() { ColorArray = colors, Elements = [.. parts.Select(part => props.Find<Transform>(PART + part))] };
    });

    /// <summary>
    /// Adds the unicorn with its hoofs at this position. A room can have only one, because its parts are found by their names.
    /// </summary>
    /// <returns>The place of a rider.</returns>
    public static Holder AddUnicorn(this Stage room, float x, float y)
    {
        Piece look = room.AddFurniture("Unicorn", x, y, shadowRadius: 90).AddGroup("Look");
        HorseFigure unicorn = new(look, HorseFigure.Breed.Horse, _coats[0], _manes[0], _horns[0]);
        unicorn.Head.Put(HorseBridle);
        foreach ((int index, Piece part) in unicorn.FromTailToHorn.Index()) part.FindableAs(PART + index);

        look.TouchArea(0, -130, width: 170, height: 130).Pressed().Hops(height: 30).Swings(unicorn.Head, degrees: 14)
            .Sounds(Sounds.Animal.Horse).Puffs(Puff.Sparkles, 88, -300);
        look.TickledWithin(look.Outline).Sounds(Sounds.Animal.Horse).Swings(unicorn.Head, degrees: 14).Puffs(Puff.Hearts, 0, -220);
        unicorn.Back.GivenByFinger.Sounds(Sounds.Magic.Sparkle).Hops(look, height: 24).Puffs(Puff.Hearts);
        return unicorn.Back;
    }

    /// <summary>Adds the post with the button that gives the unicorn its next colours.</summary>
    public static void AddPaintButton(this Stage room, float x, float y)
    {
        const float LIT_SECONDS = 1.6f; // about as long as the colours run

        Piece post = room.AddFurniture(POST, x, y, shadowRadius: 46).Layers(PaintPost).FindableAs(POST);
        Moment press = post.AddButton(PaintButton, PaintButtonPressed, 0, -124);
        Piece button = press.Owner.FindableAs(BUTTON);
        press.ShowsBriefly(button.Put(PaintButtonLit), LIT_SECONDS).Sounds(Sounds.Magic.Appear).Puffs(_paint, 0, -30)
            .CountsAsTap();
    }

    private static Color[] Colors(params int[] colors) => [.. colors.Select(color => Color.Hex(color))];
}
