using static Content.HairStyle;
using static Content.Pictures.Salon;

namespace Content.Beauty;

/// <summary>
/// A hairdresser's chair with a hood, and a cabinet with a window. The person in the chair gets the hair of the head that is in the window.
/// If the machine doesn't know their old hair yet, it adds that to the window.
/// </summary>
public static class HairMachines
{
    // Pixels from the middle between the chair and the cabinet.
    private const float CHAIR_X = -110;
    private const float HOOD_Y = -390; // of the hood while nobody sits there
    private const float WINDOW_X = 143;
    private const float WINDOW_Y = -234;

    private const float HOOD_LIFT = 84; // pixels by which a finger can lift the hood
    private const float HEAD_SCALE = 0.6f; // of the heads in the window
    private const float HEAD_SPACING = 110; // pixels
    private const float SECONDS_PER_BLINK = 0.4f; // of the lamps while the machine has nothing to do
    private const float SECONDS_PER_FOAM_PICTURE = 0.16f;
    private const int FOAM_ROUNDS = 5; // how often the pictures of the foam are shown until the hair is done

    private static readonly Asset<GameObject> _adultHead = BaldHead("Grown-up", DisplayHeadAdult);
    private static readonly Asset<GameObject> _babyHead = BaldHead("Baby", DisplayHeadBaby);

    // Styles and colours that few people have. The machine learns the others from the people who sit down.
    private static readonly (HairStyle Style, Color Color)[] _styles =
    [
        (Spikes, Color.Hex(0xf47fb0)), (Pigtails, Color.Hex(0x35aeb0)), (Locks, Color.Hex(0x9a7bd6)), (Curls, Color.Hex(0x6fc06a)),
        (Plaits, Color.Hex(0xe0503f)),
    ];
    private static readonly (HairStyle Style, Color Color)[] _babyStyles =
        [(Spikes, Color.Hex(0x6fc06a)), (Puffs, Color.Hex(0xf47fb0)), (Curls, Color.Hex(0xf6c65f))];

    /// <summary>Adds a hair machine. The position is the middle between its chair and its cabinet.</summary>
    /// <returns>The seat of the chair.</returns>
    public static Holder AddHairMachine(this Stage room, float x, float y)
    {
        // The parts are drawn in this order, with the hood in front. Each method also sets the fields of the component that are about its
        // part.
        Piece furniture = room.AddFurniture("Hair machine", x, y, shadowRadius: 300);
        HairMachine machine = furniture.AddCabinet();
        machine.AddButtons(furniture);
        Holder seat = furniture.AddSalonChair(SalonChairs.ChairColor.Pink, CHAIR_X);
        machine.sittingSocket = seat.Socket;
        machine.AddHood(furniture);
        seat.Received.Sounds(Sounds.Door.Sliding);
        return seat;
    }

    /// <summary>Makes the template of a head without hair, for the window.</summary>
    private static Asset<GameObject> BaldHead(string whose, Picture look) => new($"Hair machine/{whose} head", () =>
    {
        Piece head = Piece.Wrap(new GameObject("Head")).LitByLamps();
        head.Add<SortingGroup>();
        head.Put(look);
        return head.Scaled(HEAD_SCALE).GameObject;
    });

    /// <summary>
    /// Adds the cabinet, and the heads in its window. The pictures of the cabinet were drawn together with the chair, and have their pivot
    /// at the chair's foot.
    /// </summary>
    private static HairMachine AddCabinet(this Piece furniture)
    {
        Piece back = furniture.Put(HairMachineBack, CHAIR_X);
        Piece logo = furniture.Put(HairMachineLogo, CHAIR_X);
        HairMachine machine = furniture.Add<HairMachine>();
        machine.logo = logo.GameObject;
        machine.adultHead = _adultHead.Value;
        machine.babyHead = _babyHead.Value;
        machine.adultScrollable = furniture.AddHeads("Grown-ups", _adultHead, _styles);
        machine.babyScrollable = furniture.AddHeads("Babies", _babyHead, _babyStyles);
        machine.hairs = ItemsOf(machine.adultScrollable);
        machine.babyHairs = ItemsOf(machine.babyScrollable);

        // A row of heads gets the first of these orders while it is shown. With the second, it is hidden behind the cabinet.
        machine.showingSortingOrder = machine.adultScrollable.GetComponent<SortingGroup>()!.SortingOrder;
        machine.defaultSortingOrder = back.Renderer.SortingOrder - 1;
        furniture.Put(HairMachineFront, CHAIR_X).WobblesWhenPressed(Sounds.Tap.Metal);
        furniture.AddShelf(left: 12, right: 274, y: -410);
        machine.idleAnimator = furniture.Put(HairMachineIdle1, CHAIR_X)
            .AddFrameAnimation(SECONDS_PER_BLINK, HairMachineIdle1, HairMachineIdle2, HairMachineIdle3).Looping();
        return machine;
    }

    /// <summary>Adds a row of heads, one for each style. The window shows one head at a time.</summary>
    private static Scrollable AddHeads(
        this Piece furniture, string name, Asset<GameObject> baldHead, (HairStyle Style, Color Color)[] styles)
    {
        Piece row = furniture.AddGroup(name, WINDOW_X, WINDOW_Y);
        foreach ((HairStyle style, Color color) in styles)
        {
            GameObject head = Object.Clone(baldHead.Value, row.Transform);
            Piece.Wrap(head).AddPivot("Hair").LitByLamps().AddHair(style, color);
        }
        Scrollable scrolling = row.Add<Scrollable>();
        scrolling.spacing = Board.Units(HEAD_SPACING);
        scrolling.loop = true;
        scrolling.duration = 0.35f;
        return scrolling;
    }

    private static List<HairMachine.HairItem> ItemsOf(Scrollable heads) =>
        heads.GetComponentsBelow<CharacterHair>(includeInactive: true)
            .ConvertAll(hair => new HairMachine.HairItem { characterHair = hair });

    /// <summary>Adds the arrows and the button that starts the machine.</summary>
    private static void AddButtons(this HairMachine machine, Piece furniture)
    {
        // The arrows move both rows, also the hidden one. This doesn't matter, as that one may show any head when its turn comes.
        Scrollable adults = machine.adultScrollable;
        Scrollable babies = machine.babyScrollable;
        Moment previous = furniture.AddRoundButton(ArrowLeft, ArrowLeftPressed, 36, -277).Does(adults.PreviousPage, babies.PreviousPage);
        Moment next = furniture.AddRoundButton(ArrowRight, ArrowRightPressed, 250, -277).Does(adults.NextPage, babies.NextPage);
        Moment start = furniture.AddRoundButton(HairMachineOk, HairMachineOkPressed, WINDOW_X, -96).CountsAsTap();
        machine.okClickable = start.Owner.Clickable;

        // The machine switches these touch areas off while it works, and while nobody sits in the chair.
        machine.colliders = Array.ConvertAll(
            [previous, next, start], press => press.Owner.GameObject.GetRequiredComponent<CircleCollider2D>());
    }

    /// <summary>
    /// Adds the hood, which a finger can lift and pull down again, and the foam that is seen under it while the machine works.
    /// </summary>
    private static void AddHood(this HairMachine machine, Piece furniture)
    {
        // HairMachine moves the hood down to the sitter's head and up again. A finger moves only the shell in it.
        Piece hood = furniture.AddGroup("Hood", CHAIR_X, HOOD_Y);
        Piece shell = hood.Put(HairMachineHood);
        Switch lifted = hood.AddSwitch().PulledAlong(Vector2.UnitY, shell).Moves(shell, 0, -HOOD_LIFT);
        shell.Pressed().Sounds(Sounds.House.HairDryer).Puffs(Puff.Steam, 0, -40);
        machine.hairChanger = hood.Transform;

        ActionSpriteAnimator foam = hood.AddGroup("Foam").AddAnimatedPicture(
            SECONDS_PER_FOAM_PICTURE, HairMachineWorking1, HairMachineWorking2, HairMachineWorking3, HairMachineWorking4);
        foam.sprites = [.. Enumerable.Repeat(foam.sprites, FOAM_ROUNDS).SelectMany(round => round)];
        machine.workingAnimator = foam.FromTheStart();
        SpriteRenderer foamPicture = foam.GetRequiredComponent<SpriteRenderer>();
        foamPicture.IsEnabled = false;

        Switch busy = hood.AddSwitch().Loops(Sounds.House.HairDryer, volume: 0.7f);
        Moment starts = hood.When(foam.animationStart);
        Moment ends = hood.When(foam.animationEnd);
        ActionConditions pullShellDown = lifted.AddIdempotentAction(); // does nothing if the shell is down
        starts.Does(pullShellDown.Revert).TurnsOn(busy).Sounds(Sounds.House.Snip);
        starts.Event.WireSet(() => foamPicture.IsEnabled, true);
        ends.TurnsOff(busy).Sounds(Sounds.Magic.Success).Puffs(Puff.Sparkles, 0, -40);
        ends.Event.WireSet(() => foamPicture.IsEnabled, false);
    }
}
