using Size = Framework.Extensions.LiquidItemBase.LiquidVolume;
using static Content.Tilting;

namespace Content;

/// <summary>
/// Toys that hold a drink: held over another one they pour, colours mix, and at a mouth they are drunk. Any toy becomes one:
/// <c>room.Toy(Icons.Teapot, Stuff.China, 300, 720, high: 60).Holds(Drinks.Tea)</c>.
/// </summary>
public static class Vessels
{
    // Degrees, to the side of its spout.
    private const float POURS_AT = 76;
    private const float DRUNK_AT = 38;
    private const float FILLS_AFTER = 1; // seconds
    private const float ABOVE = 12; // pixels from a mouth to the spout over it
    private const float FOOT = 30; // pixels
    private const float SERVED = 0.6f; // of a full one
    private const float CAVED_IN = 0.72f; // of its width
    // Pixels from a mouth at which another vessel may be held.
    private const float REACH = 90;
    private const float ASIDE = 34;

    extension(Toy toy)
    {
        /// <summary>It has so much of that in it, from 0 for nothing to 1 for full, into which nothing more can be poured.</summary>
        public Toy Holds(Color drink, float level = SERVED)
        {
            LiquidItem liquid = (toy.GameObject.GetComponent<LiquidItem>() is null ? toy.Opaque() : toy)
                .GameObject.GetRequiredComponent<LiquidItem>();
            liquid.currentColor = drink;
            liquid.originalColor = drink;
            liquid.amount = liquid.maxVolume * level;
            liquid.respawnFull = level > 0;
            LiquidLook.Show(liquid);
            return toy;
        }

        /// <summary>It keeps its own colour, whatever is poured in, and is full again soon after it is put away.</summary>
        public Toy NeverRunsOut()
        {
            LiquidItem liquid = toy.GameObject.GetRequiredComponent<LiquidItem>();
            liquid.constantColor = true;
            liquid.maxVolume = CapacityOf(Size.Large);
            liquid.amount = CapacityOf(Size.Large);
            toy.LetGo.After(FILLS_AFTER).Does(liquid.StartAutoFill); // or nobody would get what it was let go for
            return toy;
        }

        /// <summary>Makes it an empty vessel that doesn't show what is in it.</summary>
        /// <param name="spout">Where it is poured and drunk from, in pixels from its pivot, as drawn; by default its upper left.</param>
        public Toy Opaque(Size size = Size.Small, (float X, float Y)? spout = null)
        {
            LiquidItem liquid = toy.AddLiquid(size);
            Piece unseen = toy.Look.Joint("Liquid", 0, -Board.Pixels(toy.Outline.Min.Y));
            unseen.Put(Pictures.Cooking.GlassLiquid).Wide(FOOT).Hidden().Renderer.SortingOrder = 0; // a stream falls behind the toy
            liquid.liqduiModuleLevels = new() { target = unseen.Transform };
            return toy.Spouts(liquid, spout, toy.Scale);
        }

        /// <summary>Makes it an empty vessel that does, between the pictures that it has and this front, all of one scale.</summary>
        public Toy SeeThrough(Size size, LiquidLook look, Picture front, (float X, float Y)? spout = null)
        {
            LiquidItem liquid = toy.AddLiquid(size);
            float scale = toy.Scale;
            Piece body = scale == 1 ? toy.Look : toy.Rescale(scale);
            body.Joint("Room for a stream");
            look.AddTo(body, liquid);
            body.Put(front);
            return toy.Refit().Spouts(liquid, spout, scale);
        }

        /// <summary>One sees how much is left, though it is a single picture.</summary>
        /// <param name="empty">The same without the drink.</param>
        /// <param name="bottom">Of the drink, in pixels from its foot, as drawn.</param>
        /// <param name="top">The same of one filled to the brim.</param>
        internal Toy GetsEmptier(Picture empty, float bottom, float top)
        {
            LiquidItem liquid = toy.GameObject.GetRequiredComponent<LiquidItem>();
            float scale = toy.Scale;
            float middle = (bottom + top) / 2 * scale;
            Piece drunk = toy.Look.Joint("Drunk", 0, -middle);
            drunk.Put(empty, 0, middle).Scaled(scale).Unmeasured();
            liquid.liqduiModuleLevels = new()
            {
                target = drunk.Transform,
                orientation = 1, // what is above the level is seen
                height = -ModuleLiquidLevels.DepthOf(Board.Units((top - bottom) * scale)),
            };
            liquid.tintLevels = false;
            return toy;
        }

        /// <summary>Its sides cave in while somebody sucks at it, until it is full again.</summary>
        internal Toy CavesIn()
        {
            LiquidItem liquid = toy.GameObject.GetRequiredComponent<LiquidItem>();
            Piece body = toy.Rescale(1);
            ActionTransform caving = Motions.Grow(body, 1, seconds: 0.5f);
            caving.m_transform.Scale.scale = new Vector3(CAVED_IN, 1, 1);
            Switch sucked = toy.Root.Switch().Runs(caving);
            toy.When(liquid.DrinkingStart).TurnsOn(sucked);
            toy.When(liquid.BecameFull).TurnsOff(sucked);
            return toy;
        }

        // Growing back sets the scale of the look itself to 1.
        private Piece Rescale(float scale)
        {
            Transform[] pictures = [.. toy.Look.Transform.Children];
            Piece body = toy.Look.Joint("Body").Scaled(scale);
            foreach (Transform picture in pictures) picture.SetParent(body.Transform);
            return body;
        }

        private LiquidItem AddLiquid(Size size)
        {
            toy.Look.Own<SortingGroup>().IsEnabled = false; // a stream that runs into it goes between its pictures
            LiquidItem liquid = toy.Root.Add<LiquidItem>();
            liquid.contentVolume = size;
            liquid.maxVolume = CapacityOf(size);
            liquid.amount = 0;
            liquid.pouringSocketTags = [Tags.Vessel!];
            liquid.drinkingSocketTags = [SocketTagValues.CHARACTER_MOUTH!];
            liquid.pouringSound = Sounds.Water.Pouring;
            liquid.drinkingSound = Sounds.Food.Slurp;
            toy.FillsWithWater(liquid);
            return liquid;
        }

        private Toy Spouts(LiquidItem liquid, (float X, float Y)? spout, float scale)
        {
            Rect outline = toy.Outline;
            Vector2 lip = spout is var (x, y) ? Board.Offset(x, y) * scale : new Vector2(outline.Min.X, outline.Max.Y);
            int side = lip.X > outline.Center.X ? -1 : 1; // 1 is the left
            // Once it is tilted.
            Vector2 below = new(0, -Streams.STARTS_BELOW);
            Vector2 start = lip - below + Tilted(below, -POURS_AT * side);
            liquid.pouringParticleEntity = toy.Look.Stream(Board.Pixels(start.X), -Board.Pixels(start.Y));
            liquid.rotation = -POURS_AT * side;
            liquid.snapPoint = Tilted(lip, POURS_AT * side) - Board.Offset(0, -ABOVE);

            // The mouth, over which others are held.
            float width = Board.Pixels(outline.Width);
            float height = Board.Pixels(outline.Height);
            Rect air = Board.Box(0, (height - REACH) / 2, width + 2 * ASIDE, height + REACH);
            toy.Root.Feeler("Mouth", air, Tags.Vessel, Board.Pixels(outline.Center.X), -Board.Pixels(outline.Max.Y)).Choosy();

            toy.TiltsAt(SocketTagValues.CHARACTER_MOUTH, degrees: -DRUNK_AT * side);
            Vector2 atLips = -Tilted(lip, DRUNK_AT * side);
            toy.Tagged(new SocketHandlerTagData(SocketTagValues.CHARACTER_MOUTH) { hoverOnly = true }
                .With(Effect.SnapOverride, atLips.X, atLips.Y)).HoversOver(Tags.Vessel);
            toy.Tagged(SocketTagValues.CONTAINER_GLASS); // it stands under taps
            toy.Handler.allowSnapPreview = false; // it would draw the picture away from the other vessel
            return toy;
        }
    }

    /// <summary>
    /// Adds a drink that never runs out to a bowl, a barrel or a cauldron: an empty cup that is let go over it is full of that.
    /// </summary>
    /// <param name="y">The middle of where it is let go.</param>
    public static void HoldsPlenty(this Piece bowl, Color drink, float x, float y, float width, float height)
    {
        Piece inside = bowl.Thing("Plenty", x, y);
        LiquidItem liquid = inside.Add<LiquidItem>();
        liquid.contentVolume = Size.Large;
        liquid.maxVolume = CapacityOf(Size.Large);
        liquid.amount = CapacityOf(Size.Large);
        liquid.constantColor = true;
        liquid.currentColor = drink;
        liquid.originalColor = drink;
        liquid.pouringSound = Sounds.Water.Pouring;
        inside.Feeler("Mouth", Board.Box(0, 0, width, height), Tags.Vessel).Choosy();
    }

    /// <summary>
    /// Whatever is poured over a bowl or a pot runs into it, and is seen there until a finger touches it.
    /// </summary>
    /// <param name="y">The middle of its opening.</param>
    /// <param name="width">Of what is seen in there, when full.</param>
    public static void TakesDrinks(this Piece bowl, float y, float width, Moment emptied)
    {
        Piece inside = bowl.Thing("Drink", 0, y);
        Piece surface = inside.Joint("Surface");
        surface.Put(Pictures.Cooking.JugSurface).Scaled(width / Board.Pixels(Pictures.Cooking.JugSurface.DrawnArea.Width));
        Piece unseen = inside.Joint("Liquid", 0, FOOT / 2); // a stream ends there
        unseen.Put(Pictures.Cooking.GlassLiquid).Wide(FOOT).Hidden();
        LiquidItem liquid = inside.Add<LiquidItem>();
        liquid.contentVolume = Size.Medium;
        liquid.maxVolume = CapacityOf(Size.Medium);
        liquid.amount = 0;
        liquid.liqduiModuleLevels = new() { target = unseen.Transform };
        liquid.liquidModuleTransform = new()
        {
            target = surface.Transform,
            scale = AnimationCurve.Through((0, 0.5f), (1, 1)),
            alpha = AnimationCurve.Through((0, 0), (0.03f, 1), (1, 1)),
        };
        LiquidLook.Show(liquid);
        inside.Feeler("Mouth", Board.Box(0, -REACH / 2, width + 2 * ASIDE, REACH + FOOT), Tags.Vessel).Choosy();
        emptied.Does(liquid.StartAutoEmpty);
    }

    private static float CapacityOf(Size size) => size switch
    {
        Size.Small => LiquidItemBase.SMALL_VOLUME_VALUE,
        Size.Medium => LiquidItemBase.MEDIUM_VOLUME_VALUE,
        _ => LiquidItemBase.LARGE_VOLUME_VALUE,
    };
}
