using static Content.HairStyle;
using static Content.Pictures.Salon;

namespace Content.Beauty;

/// <summary>A hood that gives whoever sits under it the hair in its window, and learns the hair that people come with.</summary>
public static class HairMachines
{
    // From the middle of chair and cabinet.
    private const float CHAIR = -110;
    private const float WINDOW_X = 143;
    private const float WINDOW_Y = -234;
    private const float HOOD_RESTS = -390;
    private const float LIFTS_BY = 84;
    private const float HEAD_SIZE = 0.6f;
    private const float HEADS_APART = 110;
    private const float BLINKS = 0.4f; // seconds
    private const float STIRS = 0.16f; // seconds
    private const int ROUNDS = 5;

    private static readonly Asset<GameObject> _adultHead = BaldHead("Grown-up", DisplayHeadAdult);
    private static readonly Asset<GameObject> _babyHead = BaldHead("Baby", DisplayHeadBaby);

    // What few wear: the rest it learns from whoever sits down.
    private static readonly (HairStyle Style, Color Color)[] _styles =
    [
        (Spikes, Color.Hex(0xf47fb0)), (Pigtails, Color.Hex(0x35aeb0)), (Locks, Color.Hex(0x9a7bd6)), (Curls, Color.Hex(0x6fc06a)),
        (Plaits, Color.Hex(0xe0503f)),
    ];
    private static readonly (HairStyle Style, Color Color)[] _babyStyles =
        [(Spikes, Color.Hex(0x6fc06a)), (Puffs, Color.Hex(0xf47fb0)), (Curls, Color.Hex(0xf6c65f))];

    /// <summary>Adds one by the middle of its chair and its cabinet, and gives its seat.</summary>
    public static Holder AddHairMachine(this Stage room, float x, float y)
    {
        Piece machine = room.Stand("Hair machine", x, y, shadow: 300);
        Piece cabinet = machine.Put(HairMachineBack, CHAIR);
        Piece logo = machine.Put(HairMachineLogo, CHAIR);
        HairMachine works = machine.Add<HairMachine>();
        works.logo = logo.GameObject;
        works.adultHead = _adultHead.Value;
        works.babyHead = _babyHead.Value;
        (works.adultScrollable, works.hairs) = machine.AddHeads("Grown-ups", _adultHead, _styles);
        (works.babyScrollable, works.babyHairs) = machine.AddHeads("Babies", _babyHead, _babyStyles);
        works.showingSortingOrder = works.adultScrollable.GetComponent<SortingGroup>()!.SortingOrder;
        works.defaultSortingOrder = cabinet.Renderer.SortingOrder - 1;
        machine.Put(HairMachineFront, CHAIR).Answers(Sounds.Tap.Metal);
        machine.Shelf(12, 274, -410);

        works.idleAnimator = machine.Put(HairMachineIdle1, CHAIR)
            .Film(BLINKS, HairMachineIdle1, HairMachineIdle2, HairMachineIdle3).Looping();
        works.AddButtons(machine);

        Holder seat = machine.SalonChair(SalonChairs.ChairColor.Pink, CHAIR);
        works.sittingSocket = seat.Socket;
        works.AddHood(machine);
        seat.Received.Sounds(Sounds.Door.Sliding);
        return seat;
    }

    private static Asset<GameObject> BaldHead(string whose, Picture look) => new($"Hair machine/{whose} head", () =>
    {
        Piece head = Piece.Wrap(new GameObject("Head")).Lit();
        head.Add<SortingGroup>();
        head.Put(look);
        return head.Scaled(HEAD_SIZE).GameObject;
    });

    private static (Scrollable Row, List<HairMachine.HairItem> Items) AddHeads(
        this Piece machine, string whose, Asset<GameObject> bald, (HairStyle Style, Color Color)[] styles)
    {
        Piece row = machine.Thing(whose, WINDOW_X, WINDOW_Y);
        foreach ((HairStyle style, Color color) in styles)
        {
            GameObject head = Object.Clone(bald.Value, row.Transform);
            Piece.Wrap(head).Joint("Hair").Lit().AddHair(style, color);
        }
        Scrollable scrolling = row.Add<Scrollable>();
        scrolling.spacing = Board.Units(HEADS_APART);
        scrolling.loop = true;
        scrolling.duration = 0.35f;
        return (scrolling, [.. row.GameObject.GetComponentsBelow<CharacterHair>(includeInactive: true)
            .Select(hair => new HairMachine.HairItem { characterHair = hair })]);
    }

    private static void AddButtons(this HairMachine works, Piece machine)
    {
        Scrollable adults = works.adultScrollable;
        Scrollable babies = works.babyScrollable;
        Moment back = machine.RoundButton(ArrowLeft, ArrowLeftPressed, 36, -277).Does(adults.PreviousPage, babies.PreviousPage);
        Moment on = machine.RoundButton(ArrowRight, ArrowRightPressed, 250, -277).Does(adults.NextPage, babies.NextPage);
        Moment start = machine.RoundButton(HairMachineOk, HairMachineOkPressed, WINDOW_X, -96).CountsAsTap();
        works.okClickable = start.Owner.Clickable;
        works.colliders = Array.ConvertAll(
            [back, on, start], press => press.Owner.GameObject.GetRequiredComponent<CircleCollider2D>());
    }

    private static void AddHood(this HairMachine works, Piece machine)
    {
        Piece hood = machine.Thing("Hood", CHAIR, HOOD_RESTS);
        Piece shell = hood.Put(HairMachineHood);
        Switch lifted = hood.Switch().PulledAlong(Vector2.UnitY, shell).Moves(shell, 0, -LIFTS_BY);
        shell.Pressed().Sounds(Sounds.House.HairDryer).Puffs(Puff.Steam, 0, -40);
        works.hairChanger = hood.Transform;
        Piece foam = hood.Thing("Foam");
        ActionSpriteAnimator stirring =
            foam.AddFilm(STIRS, HairMachineWorking1, HairMachineWorking2, HairMachineWorking3, HairMachineWorking4);
        stirring.sprites = [.. Enumerable.Repeat(stirring.sprites, ROUNDS).SelectMany(round => round)];
        works.workingAnimator = stirring.FromTheStart();

        SpriteRenderer picture = stirring.GetRequiredComponent<SpriteRenderer>();
        picture.IsEnabled = false;
        Switch busy = hood.Switch().Loops(Sounds.House.HairDryer, 0.7f);
        hood.When(stirring.animationStart).Does(lifted.OnlyChanges().Revert).TurnsOn(busy).Sounds(Sounds.House.Snip)
            .Event.WireSet(() => picture.IsEnabled, true);
        hood.When(stirring.animationEnd).TurnsOff(busy).Sounds(Sounds.Magic.Success).Puffs(Puff.Sparkles, 0, -40)
            .Event.WireSet(() => picture.IsEnabled, false);
    }
}
