using Size = Framework.Extensions.LiquidItemBase.LiquidVolume;

namespace Content;

/// <summary>
/// Makes toys into vessels, which hold a drink. A vessel that is held over another one pours into it, and their colours mix. People drink
/// from a vessel that is held to their mouth. Any toy can become a vessel:
/// <c>room.AddToy(Icons.Teapot, Stuff.China, 300, 720, height: 60).Holds(Drinks.Tea)</c>.
/// </summary>
/// <remarks>
/// While one vessel pours into another, the stream runs between the pictures of the lower one: in front of its back, and behind the drink
/// and the front. So the pictures of a vessel aren't sorted as one group, and the sorting order before that of the drink stays free.
/// </remarks>
public static class Vessels
{
    private const float USUAL_LEVEL = 0.6f; // as a share of a full vessel
    private const float REFILL_DELAY = 1; // seconds after a finger has let the vessel go
    private const float SUCKED_IN_WIDTH = 0.72f; // of a carton's width

    // Degrees to the side of the spout.
    private const float POURING_ANGLE = 76;
    private const float DRINKING_ANGLE = 38;

    // Pixels around the opening of a vessel.
    private const float SPOUT_ABOVE_OPENING = 12; // where another vessel's spout is while it pours
    internal const float REACH_ABOVE = 90; // where another vessel may be held to pour
    internal const float REACH_ASIDE = 34;

    extension(Toy toy)
    {
        /// <summary>Fills the toy with a drink. If the toy is no vessel yet, this makes it one, in which the drink isn't seen.</summary>
        /// <param name="level">From 0 for an empty vessel to 1 for a full one, into which nothing more can be poured.</param>
        public Toy Holds(Color drink, float level = USUAL_LEVEL)
        {
            if (toy.GameObject.GetComponent<LiquidItem>() is null) toy.BecomesOpaqueVessel();
            LiquidItem liquid = toy.GameObject.GetRequiredComponent<LiquidItem>();
            liquid.FillWith(drink, level);
            liquid.respawnFull = level > 0;
            liquid.ShowFirstFrame();
            return toy;
        }

        /// <summary>
        /// Makes the vessel a large one that fills up again soon after it is let go. It keeps its colour, whatever is poured into it.
        /// </summary>
        public Toy NeverRunsOut()
        {
            LiquidItem liquid = toy.GameObject.GetRequiredComponent<LiquidItem>();
            liquid.constantColor = true;
            liquid.maxVolume = Liquids.CapacityOf(Size.Large);
            liquid.amount = liquid.maxVolume;
            toy.LetGo.After(REFILL_DELAY).Does(liquid.StartAutoFill); // by then, whoever the vessel was given to has drunk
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
            float footY = -Board.Pixels(toy.Outline.Min.Y);
            (liquid.liqduiModuleLevels, Piece end) = Liquids.AddEndOfStreams(toy.Look, footY);
            end.Renderer.SortingOrder = 0; // so that a stream runs behind all pictures of the toy
            return toy.AddSpout(liquid, spout, toy.Scale);
        }

        /// <summary>Makes the toy an empty vessel, in which a drink is seen.</summary>
        /// <param name="look">How the drink looks. It lies in front of the pictures that the toy has so far.</param>
        /// <param name="front">The front of the vessel, which lies in front of the drink.</param>
        /// <param name="spout">See <see cref="BecomesOpaqueVessel"/>.</param>
        public Toy BecomesClearVessel(Size size, LiquidLook look, Picture front, (float X, float Y)? spout = null)
        {
            LiquidItem liquid = toy.AddLiquid(size);
            float scale = toy.Scale; // MoveIntoBody changes it
            Piece body = scale == 1 ? toy.Look : toy.MoveIntoBody(scale);
            body.AddPivot("Room for a stream"); // the drink's sorting order is its index among the parts; a stream gets the one before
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
            LiquidItem liquid = toy.GameObject.GetRequiredComponent<LiquidItem>();
            float scale = toy.Scale;
            float middle = (bottom + top) / 2 * scale;
            Piece cover = toy.Look.AddPivot("Drunk", 0, -middle);
            cover.Put(empty, 0, middle).Scaled(scale).IgnoredByFingers();

            // The component is made for a liquid, which it shows below the level: more of it, the fuller the vessel is. The cover is shown
            // above the level, and less of it, the fuller the vessel is. So both settings are the other way round.
            const float LOWER_EDGE = 1; // what is cut off; for a liquid, that is the upper edge, which is 0
            float depthWhenFull = ModuleLiquidLevels.DepthOf(Board.Units((top - bottom) * scale));
            liquid.liqduiModuleLevels = new()
            {
                target = cover.Transform,
                orientation = LOWER_EDGE,
                height = -depthWhenFull,
            };
            liquid.tintLevels = false;
            return toy;
        }

        /// <summary>Makes the sides of a carton cave in while somebody sucks at its straw, until it is full again.</summary>
        internal Toy CavesIn()
        {
            LiquidItem liquid = toy.GameObject.GetRequiredComponent<LiquidItem>();
            Piece body = toy.MoveIntoBody(scale: 1);
            ActionTransform caving = Motions.Stretch(body, SUCKED_IN_WIDTH, height: 1, seconds: 0.5f);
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
            toy.Look.GetOrAdd<SortingGroup>().IsEnabled = false; // a stream runs between the pictures
            LiquidItem liquid = toy.Root.AddLiquid(size);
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
            const int CLOCKWISE = 1;
            const int COUNTER_CLOCKWISE = -1;

            Rect outline = toy.Outline;
            var upperLeftCorner = new Vector2(outline.Min.X, outline.Max.Y);
            Vector2 lip = spout is { } point ? Board.Offset(point.X, point.Y) * scale : upperLeftCorner;
            int towardsSpout = lip.X > outline.Center.X ? CLOCKWISE : COUNTER_CLOCKWISE;
            toy.PourFrom(lip, POURING_ANGLE * towardsSpout, liquid);
            toy.AddOpening();
            toy.TiltsAt(
                SocketTagValues.CHARACTER_MOUTH, DRINKING_ANGLE * towardsSpout, at: (Board.Pixels(lip.X), -Board.Pixels(lip.Y)));

            toy.NoticedBy(Tags.Vessel);
            toy.FitsInto(SocketTagValues.CONTAINER_GLASS); // the toy stands under taps
            toy.Handler.allowSnapPreview = false; // the preview would draw the picture away from the other vessel
            return toy;
        }

        /// <summary>Lets the vessel tilt over another one, and adds the stream that then runs from its spout.</summary>
        /// <param name="lip">The point from which the drink runs, in units from the pivot of the upright toy.</param>
        /// <param name="tilt">Degrees by which the toy tilts clockwise.</param>
        private void PourFrom(Vector2 lip, float tilt, LiquidItem liquid)
        {
            liquid.rotation = tilt;

            // While the toy pours, its lip is just above the opening of the other vessel.
            Vector2 tiltedLip = lip.TurnedClockwise(tilt);
            liquid.snapPoint = tiltedLip - Board.Offset(0, -SPOUT_ABOVE_OPENING);

            // The stream is a part of the toy, and turns with it. So what is below the lip of the tilted toy is beside that of the upright
            // one.
            Vector2 lipToFirstDrop = new Vector2(0, -Streams.FIRST_DROP_DEPTH).TurnedClockwise(-tilt);
            Vector2 firstDrop = lip + lipToFirstDrop;
            liquid.pouringParticleEntity = toy.Look.AddStreamFromDrop(Board.Pixels(firstDrop.X), -Board.Pixels(firstDrop.Y));
        }

        /// <summary>Adds the opening, over which other vessels are held to pour.</summary>
        private void AddOpening()
        {
            Rect outline = toy.Outline;
            float width = Board.Pixels(outline.Width);
            float height = Board.Pixels(outline.Height);
            float middleX = Board.Pixels(outline.Center.X);
            float upperEdgeY = -Board.Pixels(outline.Max.Y);

            // From the upper edge, the box reaches up by REACH_ABOVE, and down to the foot.
            Rect reach = Board.Box(0, (height - REACH_ABOVE) / 2, width + 2 * REACH_ASIDE, height + REACH_ABOVE);
            toy.Root.AddHoverZone("Mouth", reach, Tags.Vessel, middleX, upperEdgeY).RequiresExactAim();
        }
    }
}
