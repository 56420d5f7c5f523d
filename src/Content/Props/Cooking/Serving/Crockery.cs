using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>Plates, cups and cutlery, and the racks, hooks, saucers and trays that take them.</summary>
public static class Crockery
{
    public static readonly Asset<KeyTag> Plates = Tags.DefineKind("Plate");
    public static readonly Asset<KeyTag> Cups = Tags.DefineKind("Cup");

    /// <summary>The tag of dishwashers, in which a plate stands on its edge, as it does in a plate rack.</summary>
    internal static readonly Asset<SocketTag> DishRack = SocketTagValues.DefineTag("DISH_RACK");

    public static readonly ToyKind PlateStack = new(Pictures.ShipGalley.PlateStack, Stuff.China, Height: 0);
    public static readonly ToyKind Spoon = new(Icons.Spoon, Stuff.LightMetal, Height: 54)
    {
        SetUp = toy => toy.HangsOnHooks().Stirs(),
        GrippedAt = new(6, -16),
    };
    public static readonly ToyKind ForkAndKnife = new(Icons.ForkAndKnife, Stuff.LightMetal, Height: 48) { SetUp = toy => toy.Cuts() };
    public static readonly ToyKind Salt = new(Icons.Salt, Stuff.Glass, Height: 48, Sounds.Kitchen.Shake)
    {
        SetUp = toy => toy.ShakesOverFood().Tapped.PuffsFromTop(Puff.Dust),
    };
    public static readonly ToyKind MixingBowl = new(Icons.BowlWithSpoon, Stuff.China, Height: 50, Sounds.Kitchen.Stir)
    {
        SetUp = toy => toy.Tapped.Swings().PuffsFromTop(Puff.Dust),
    };

    // Of several places, the one in front gets a cup. This puts saucers in front of the hands of people who stand beside them.
    private const int SAUCER_ORDER = 1000;

    private const int SLOT_COUNT = 7; // of a plate rack
    private const float SLOT_SPACING = 28; // pixels
    private const float MIDDLE_SLOT_X = 9; // pixels from the middle of the rack
    private const float HOOK_SPACING = 70; // pixels
    private const float FIRST_HOOK_X = -86; // pixels from the middle of the rail
    private const float HOOK_Y = 47; // pixels from the middle of the rail
    private const float HUNG_SCALE = 0.9f; // of a cup on a hook
    private const float CUP_RIM_Y = -37; // pixels from the cup's foot

    private static readonly Asset<SocketTag> _onCupHook = SocketTagValues.DefineTag("CUP_HOOK");
    private static readonly Asset<SocketTag> _onSaucer = SocketTagValues.DefineTag("SAUCER");

    extension(ToyHolder holder)
    {
        /// <summary>Adds a plate, which stands on its edge in a rack.</summary>
        public Toy AddPlate(float x = 0, bool isDirty = false) => holder.AddToy(NewPlate(isDirty), x);

        /// <summary>Adds a cup, which hangs by its handle from a cup hook.</summary>
        public Toy AddCup(Picture picture, float x = 0) =>
            holder.AddToy(Toy.FromPicture(picture, Stuff.China).AsCup().ShowsItsDrink().WithHandle(), x);
    }

    extension(Piece furniture)
    {
        /// <summary>Adds a rack. A plate that is let go anywhere on it takes the nearest free slot.</summary>
        /// <param name="filled">The indices of the slots that have a plate, from left to right.</param>
        public void AddPlateRack(float x, float y, params int[] filled)
        {
            Piece rack = furniture.AddGroup("Plate rack", x, y);
            rack.Put(PlateRackBack).WobblesWhenPressed(Sounds.Tap.Rattle);

            Piece slots = rack.AddGroup("Slots");
            Zone anywhere = Holder.AddZone<ZoneSocketDistributor>(slots, Board.Box(0, -66, width: 220, height: 110));
            for (int i = 0; i < SLOT_COUNT; i++)
            {
                float slotX = MIDDLE_SLOT_X + (i - SLOT_COUNT / 2) * SLOT_SPACING;
                Piece gap = slots.AddGroup("Slot", slotX, -8);
                Holder slot = new Holder(gap, anywhere, SocketTagValues.KITCHEN_PLATE).ReceivesWithSound(Sounds.Handling.Stack);
                if (filled.Contains(i)) slot.AddPlate();
            }
            rack.Put(PlateRackFront);
        }

        /// <summary>Adds a rail with a hook for each of these cups.</summary>
        public void AddCupHooks(float x, float y, params Picture[] cups)
        {
            Piece rail = furniture.AddGroup("Cup hooks", x, y);
            rail.Put(CupHolderBack).WobblesWhenPressed(Sounds.Bell.Jingle);
            foreach ((int index, Picture cup) in cups.Index())
            {
                Piece foot = rail.AddGroup("Hook", FIRST_HOOK_X + index * HOOK_SPACING, HOOK_Y);
                var hook = new Holder(foot, Board.Box(-12, 0, width: HOOK_SPACING, height: 110), _onCupHook);
                hook.RequiresExactAim().ReceivesWithSound(Sounds.Handling.Hang).AddCup(cup);
            }
            rail.Put(CupHolderFront);
        }

        /// <summary>Adds a saucer for one cup.</summary>
        public Holder AddSaucer(Picture picture, float x, float y)
        {
            Piece saucer = furniture.AddGroup(picture.Value.Name, x, y);
            saucer.Put(picture).WobblesWhenPressed(Sounds.Tap.Glass);
            Piece spot = saucer.AddGroup("Spot", 0, -10);
            spot.GetOrAdd<SortingGroup>().SortingOrder = SAUCER_ORDER;
            return new Holder(spot, Board.Box(0, -30, width: 80, height: 110), _onSaucer)
                .HoldsByTheFoot().RequiresExactAim().ReceivesWithSound(Sounds.Handling.Snap);
        }
    }

    /// <summary>Makes a plate, which lies flat, but stands on its edge in a rack.</summary>
    public static Toy NewPlate(bool isDirty = false)
    {
        (Toy plate, Piece flat) =
            Toy.WithParts(isDirty ? "Dirty plate" : "Plate", Stuff.China, look => look.AddPivot("Flat").Layers(PlateClean));
        Piece standing = plate.Look.AddPivot("Standing").Layers(PlateStanding);
        Switch dirty = plate.AddDirtSwitch(isDirty).Shows(flat.Put(PlateDirty)).Shows(standing.Put(PlateStandingDirty));
        dirty.TurnedOn.Wobbles(plate.Look);
        return plate.Piles(Plates, layerHeight: 9, limit: 4).ShowsPoseIn(standing, SocketTagValues.KITCHEN_PLATE, DishRack);
    }

    /// <summary>Makes a tray. It takes along what stands on it, and people eat and drink from it when it is held to their mouth.</summary>
    public static Toy NewTray()
    {
        Toy tray = Toy.FromPicture(TrayBack, Stuff.Plastic).Named("Tray").BecomesTray(TrayFront, bottom: -12);
        return tray.IsEatenFrom().GrippedAt(-80, -16);
    }

    /// <summary>Makes a toy a cup, which people drink from, and which goes onto a saucer.</summary>
    public static Toy AsCup(this Toy toy) => toy.OfKind(Cups).BecomesOpaqueVessel().FitsInto(_onSaucer);

    /// <summary>Shows the surface of the drink in a cup, just below the rim.</summary>
    /// <param name="rim">The y of the rim, in pixels from the cup's foot.</param>
    internal static Toy ShowsItsDrink(this Toy cup, float rim = CUP_RIM_Y)
    {
        const float DRAWN_Y = CUP_RIM_Y; // of the surface, from the pivot of its picture, which is the foot of a usual cup

        Piece drink = cup.Look.AddPivot("Drink", 0, rim);
        drink.Put(CupDrink, 0, -DRAWN_Y).Renderer.SortingOrder = drink.Transform.SiblingIndex;
        cup.GameObject.GetRequiredComponent<LiquidItem>().liquidModuleTransform = new()
        {
            target = drink.Transform,
            minPosition = Board.Offset(0, rim + 1), // the surface sinks by only a pixel, since little of the inside is seen
            maxPosition = Board.Offset(0, rim),
            scale = AnimationCurve.Through((0, 0.75f), (1, 1)),
            alpha = AnimationCurve.Through((0, 0), (0.03f, 1), (1, 1)),
        };
        return cup;
    }

    /// <summary>Lets a cup hang from a cup hook by its handle, at a slant.</summary>
    private static Toy WithHandle(this Toy cup) => cup.FitsInto(
        new SocketHandlerTagData(_onCupHook).With(Effect.Rotation, 64).With(Effect.Scale, HUNG_SCALE, HUNG_SCALE));
}
