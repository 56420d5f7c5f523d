using Size = Framework.Extensions.LiquidItemBase.LiquidVolume;
using static Content.Tilting;

namespace Content;

/// <summary>
/// Makes toys into vessels, which hold a drink. A vessel that is held over another one pours into it, and their colours mix. People drink
/// from a vessel that is held to their mouth. Any toy can become a vessel:
/// <c>room.AddToy(Icons.Teapot, Stuff.China, 300, 720, height: 60).Holds(Drinks.Tea)</c>.
/// </summary>
public static class Vessels
{
    private const float USUAL_LEVEL = 0.6f; // as a share of a full vessel
    private const float REFILL_DELAY = 1; // seconds after a finger has let the vessel go
    private const float SUCKED_IN_WIDTH = 0.72f; // of a carton's width
    private const float UNSEEN_LIQUID_WIDTH = 30; // pixels; the stream from another vessel ends at a hidden picture of this width

    // Degrees to the side of the spout.
    private const float POURING_ANGLE = 76;
    private const float DRINKING_ANGLE = 38;

    // Pixels around the opening of a vessel.
    private const float SPOUT_ABOVE_OPENING = 12; // where another vessel's spout is while it pours
    private const float REACH_ABOVE = 90; // where another vessel may be held to pour
    private const float REACH_ASIDE = 34;

    extension(Toy toy)
    {
        /// <summary>Fills the toy with a drink. If the toy is no vessel yet, this makes it one, in which the drink isn't seen.</summary>
        /// <param name="level">From 0 for an empty vessel to 1 for a full one, into which nothing more can be poured.</param>
        public Toy Holds(Color drink, float level = USUAL_LEVEL)
        {
            if (toy.GameObject.GetComponent<LiquidItem>() is null) toy.BecomesOpaqueVessel();
            LiquidItem liquid = toy.GameObject.GetRequiredComponent<LiquidItem>();
            liquid.currentColor = drink;
            liquid.originalColor = drink;
            liquid.amount = liquid.maxVolume * level;
            liquid.respawnFull = level > 0;
            LiquidLook.Show(liquid);
            return toy;
        }

        /// <summary>Makes the vessel fill up again soon after it is let go. It keeps its colour, whatever is poured into it.</summary>
        public Toy NeverRunsOut()
        {
            LiquidItem liquid = toy.GameObject.GetRequiredComponent<LiquidItem>();
            liquid.constantColor = true;
            liquid.maxVolume = CapacityOf(Size.Large);
            liquid.amount = CapacityOf(Size.Large);
            toy.LetGo.After(REFILL_DELAY).Does(liquid.StartAutoFill); // whoever the vessel was let go over drinks first
            return toy;
        }

        /// <summary>Makes the toy an empty vessel, in which a drink isn't seen.</summary>
        /// <param name="spout">
        /// Where the vessel is poured and drunk from, in pixels from its pivot, as its picture is drawn. By default, that is its upper left
        /// corner.
        /// </param>
        public Toy BecomesOpaqueVessel(Size size = Size.Small, (float X, float Y)? spout = null)
        {
            LiquidItem liquid = toy.AddLiquid(size);
            Piece unseen = toy.Look.AddPivot("Liquid", 0, -Board.Pixels(toy.Outline.Min.Y));
            Piece picture = unseen.Put(Pictures.Cooking.GlassLiquid).ScaledToWidth(UNSEEN_LIQUID_WIDTH).Hidden();
            picture.Renderer.SortingOrder = 0; // the stream from another vessel falls behind this one
            liquid.liqduiModuleLevels = new() { target = unseen.Transform };
            return toy.AddSpout(liquid, spout, toy.Scale);
        }

        /// <summary>Makes the toy an empty vessel, in which a drink is seen.</summary>
        /// <param name="look">How the drink looks. It lies in front of the pictures that the toy has so far.</param>
        /// <param name="front">The front of the vessel, which lies in front of the drink.</param>
        /// <param name="spout">See <see cref="BecomesOpaqueVessel"/>.</param>
        public Toy BecomesClearVessel(Size size, LiquidLook look, Picture front, (float X, float Y)? spout = null)
        {
            LiquidItem liquid = toy.AddLiquid(size);
            float scale = toy.Scale;
            Piece body = scale == 1 ? toy.Look : toy.MoveIntoBody(scale);
            body.AddPivot("Room for a stream"); // leaves a sorting order free, for a stream that falls between back and front
            look.AddTo(body, liquid);
            body.Put(front);
            return toy.Refit().AddSpout(liquid, spout, scale);
        }

        /// <summary>Shows how much is left in a vessel of a single picture, such as a bottle that is drawn full.</summary>
        /// <param name="empty">The picture of the empty vessel. It covers the full one from the top down to the level of the drink.</param>
        /// <param name="bottom">Height of the drink's bottom above the vessel's foot, in pixels, as the picture is drawn.</param>
        /// <param name="top">Height of the drink's surface in a full vessel.</param>
        internal Toy GetsEmptier(Picture empty, float bottom, float top)
        {
            const float UPPER_PART = 1; // makes the component show the part of the picture above the level instead of the one below

            LiquidItem liquid = toy.GameObject.GetRequiredComponent<LiquidItem>();
            float scale = toy.Scale;
            float middle = (bottom + top) / 2 * scale;
            Piece cover = toy.Look.AddPivot("Drunk", 0, -middle);
            cover.Put(empty, 0, middle).Scaled(scale).IgnoredByFingers();
            liquid.liqduiModuleLevels = new()
            {
                target = cover.Transform,
                orientation = UPPER_PART,
                height = -ModuleLiquidLevels.DepthOf(Board.Units((top - bottom) * scale)),
            };
            liquid.tintLevels = false;
            return toy;
        }

        /// <summary>Makes the sides of a carton cave in while somebody sucks at its straw, until it is full again.</summary>
        internal Toy CavesIn()
        {
            LiquidItem liquid = toy.GameObject.GetRequiredComponent<LiquidItem>();
            Piece body = toy.MoveIntoBody(scale: 1);
            ActionTransform caving = Motions.Grow(body, factor: 1, seconds: 0.5f);
            caving.m_transform.Scale.scale = new Vector3(SUCKED_IN_WIDTH, 1, 1); // narrower, but as high as before
            Switch sucked = toy.Root.AddSwitch().Runs(caving);
            toy.When(liquid.DrinkingStart).TurnsOn(sucked);
            toy.When(liquid.BecameFull).TurnsOff(sucked);
            return toy;
        }

        /// <summary>
        /// Moves all pictures into a part that is scaled instead of the look itself, whose scale is set to 1 whenever the toy comes back.
        /// </summary>
        private Piece MoveIntoBody(float scale)
        {
            Transform[] pictures = [.. toy.Look.Transform.Children];
            Piece body = toy.Look.AddPivot("Body").Scaled(scale);
            foreach (Transform picture in pictures) picture.SetParent(body.Transform);
            return body;
        }

        private LiquidItem AddLiquid(Size size)
        {
            toy.Look.GetOrAdd<SortingGroup>().IsEnabled = false; // the stream from another vessel runs between the toy's pictures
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

        private Toy AddSpout(LiquidItem liquid, (float X, float Y)? spout, float scale)
        {
            const int COUNTER_CLOCKWISE = 1;
            const int CLOCKWISE = -1;

            Rect outline = toy.Outline;
            Vector2 lip = spout is var (x, y) ? Board.Offset(x, y) * scale : new Vector2(outline.Min.X, outline.Max.Y);
            int tiltDirection = lip.X > outline.Center.X ? CLOCKWISE : COUNTER_CLOCKWISE; // towards the side of the spout
            toy.PourFrom(lip, tiltDirection, liquid);
            toy.AddOpening();
            toy.TiltAtMouths(lip, tiltDirection);

            toy.NoticedBy(Tags.Vessel);
            toy.FitsInto(SocketTagValues.CONTAINER_GLASS); // it stands under taps
            toy.Handler.allowSnapPreview = false; // the preview would draw the picture away from the other vessel
            return toy;
        }

        /// <summary>Lets the vessel tilt over another one, and adds the stream that then runs from its spout.</summary>
        /// <param name="lip">The point from which the drink runs, in units from the pivot of the upright toy.</param>
        /// <param name="tiltDirection">1 for counter-clockwise, and −1 for clockwise.</param>
        private void PourFrom(Vector2 lip, int tiltDirection, LiquidItem liquid)
        {
            // The stream turns with the toy. It has to begin just below the lip once the toy is tilted.
            Vector2 below = new(0, -Streams.STARTS_BELOW);
            Vector2 start = lip - below + Tilted(below, -POURING_ANGLE * tiltDirection);
            liquid.pouringParticleEntity = toy.Look.AddStream(Board.Pixels(start.X), -Board.Pixels(start.Y));
            liquid.rotation = -POURING_ANGLE * tiltDirection;

            // While it pours, the tilted toy has its lip just above the opening of the other vessel.
            liquid.snapPoint = Tilted(lip, POURING_ANGLE * tiltDirection) - Board.Offset(0, -SPOUT_ABOVE_OPENING);
        }

        /// <summary>Adds the opening, over which other vessels are held to pour.</summary>
        private void AddOpening()
        {
            Rect outline = toy.Outline;
            float width = Board.Pixels(outline.Width);
            float height = Board.Pixels(outline.Height);
            Rect reach = Board.Box(0, (height - REACH_ABOVE) / 2, width + 2 * REACH_ASIDE, height + REACH_ABOVE);
            toy.Root.AddHoverZone("Mouth", reach, Tags.Vessel, Board.Pixels(outline.Center.X), -Board.Pixels(outline.Max.Y))
                .RequiresExactAim();
        }

        /// <summary>Lets the vessel tilt at mouths, with its lip at the mouth.</summary>
        private void TiltAtMouths(Vector2 lip, int tiltDirection)
        {
            toy.TiltsAt(SocketTagValues.CHARACTER_MOUTH, degrees: -DRINKING_ANGLE * tiltDirection);
            Vector2 toMouth = -Tilted(lip, DRINKING_ANGLE * tiltDirection);
            toy.FitsInto(new SocketHandlerTagData(SocketTagValues.CHARACTER_MOUTH) { hoverOnly = true }
                .With(Effect.SnapOverride, toMouth.X, toMouth.Y));
        }
    }

    /// <summary>
    /// Fills a bowl, a barrel or a cauldron with a drink that never runs out. An empty cup that is let go over it comes out full. The
    /// position is the middle of the box in which a cup may be let go.
    /// </summary>
    public static void FillsCupsWith(this Piece bowl, Color drink, float x, float y, float width, float height)
    {
        Piece inside = bowl.AddGroup("Plenty", x, y);
        LiquidItem liquid = inside.Add<LiquidItem>();
        liquid.contentVolume = Size.Large;
        liquid.maxVolume = CapacityOf(Size.Large);
        liquid.amount = CapacityOf(Size.Large);
        liquid.constantColor = true;
        liquid.currentColor = drink;
        liquid.originalColor = drink;
        liquid.pouringSound = Sounds.Water.Pouring;
        inside.AddHoverZone("Mouth", Board.Box(0, 0, width, height), Tags.Vessel).RequiresExactAim();
    }

    /// <summary>Lets a bowl or a pot take whatever is poured into it. The drink is seen in there until the bowl is emptied.</summary>
    /// <param name="y">The middle of the bowl's opening.</param>
    /// <param name="width">Width of the drink's surface in a full bowl.</param>
    /// <param name="emptied">The moment at which the bowl is emptied.</param>
    public static void TakesDrinks(this Piece bowl, float y, float width, Moment emptied)
    {
        Piece inside = bowl.AddGroup("Drink", 0, y);
        Piece surface = inside.AddPivot("Surface");
        surface.Put(Pictures.Cooking.JugSurface).Scaled(width / Board.Pixels(Pictures.Cooking.JugSurface.DrawnArea.Width));
        Piece unseen = inside.AddPivot("Liquid", 0, UNSEEN_LIQUID_WIDTH / 2); // the stream from another vessel ends here
        unseen.Put(Pictures.Cooking.GlassLiquid).ScaledToWidth(UNSEEN_LIQUID_WIDTH).Hidden();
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
        Rect reach = Board.Box(0, -REACH_ABOVE / 2, width + 2 * REACH_ASIDE, REACH_ABOVE + UNSEEN_LIQUID_WIDTH);
        inside.AddHoverZone("Mouth", reach, Tags.Vessel).RequiresExactAim();
        emptied.Does(liquid.StartAutoEmpty);
    }

    private static float CapacityOf(Size size) => size switch
    {
        Size.Small => LiquidItemBase.SMALL_VOLUME_VALUE,
        Size.Medium => LiquidItemBase.MEDIUM_VOLUME_VALUE,
        _ => LiquidItemBase.LARGE_VOLUME_VALUE,
    };
}
