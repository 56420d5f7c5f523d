using Content.Cooking;
using static Content.Pictures.Bathroom;

namespace Content.Water;

/// <summary>
/// Adds taps to sinks, basins and other furniture. A touch on the handle turns the water on, and the next one turns it off.
/// </summary>
public static class Taps
{
    private const float CHROME_TAP_SECONDS = 1.4f; // until it turns itself off; long enough to fill a cup
    private const float FALL_SECONDS = 0.4f; // until the water reaches the basin
    private const float DRAINING_DELAY = 0.5f; // seconds after no more water has run into the basin

    // The end of a chrome tap's spout, in pixels from the tap's handle.
    private const float SPOUT_X = 40;
    private const float SPOUT_Y = -30;

    // Units of liquid that are filled in a second.
    private const float BASIN_FILLING_SPEED = 0.3f;
    private const float VESSEL_FILLING_SPEED = 0.15f;

    extension(Piece furniture)
    {
        /// <summary>Makes a tap of pictures that are there already.</summary>
        /// <param name="water">Shown only while the water runs.</param>
        /// <returns>Whether the water runs.</returns>
        public Switch AddTap(Piece handle, Piece water, SoundAsset sound, float volume = 1)
        {
            handle.Pulled().Wobbles().Sounds(Sounds.Switch.Knob);
            return furniture.AddSwitch().FlippedBy(handle).Shows(water).Loops(sound, volume);
        }

        /// <summary>Adds a chrome tap, which turns itself off. The position is that of its handle, in pixels.</summary>
        /// <param name="fall">How far the water falls, in units of length. The picture of the water is one unit high.</param>
        public void AddChromeTap(float x, float y, float fall)
        {
            Piece water = furniture.Put(TapWater, x + SPOUT_X, y + SPOUT_Y).Scaled(1, fall);
            Piece handle = furniture.Put(Tap, x, y);
            furniture.AddTap(handle, water, Sounds.Water.Running).TurnsOffAfter(CHROME_TAP_SECONDS);
        }

        /// <summary>Adds a place below a tap, where one vessel stands to be filled. The position is that of its foot.</summary>
        public Holder UnderTap(float x, float y, float width) =>
            new Holder(furniture.AddGroup("Under the tap", x, y), Board.Box(0, -20, width, height: 90), SocketTagValues.CONTAINER_GLASS)
                .HoldsByTheFoot().RequiresExactAim().ReceivesWithSound(Sounds.Water.Splash);

        /// <summary>
        /// Makes a basin of this furniture. Its tap first fills the vessel that stands below the tap. If there is none, or once that is
        /// full, the tap fills the basin. Cups can be emptied into the basin. The position is that of the middle of the basin's opening.
        /// </summary>
        /// <param name="bowl">The water in the basin.</param>
        /// <param name="handle">A touch on it turns the tap on or off.</param>
        /// <param name="water">The water that runs from the tap.</param>
        /// <param name="below">The place below the tap: see <see cref="UnderTap"/>.</param>
        /// <returns>
        /// Whether water runs into the basin or the vessel. This begins only when the water has fallen there, and ends at once with the
        /// tap.
        /// </returns>
        public Switch Fills(LiquidItem bowl, Piece handle, ParticleSystemEntity water, Holder below, float x, float y)
        {
            Sink sink = furniture.AddSink(handle, water, below);
            bowl.currentColor = Drinks.Water;
            water.endColor = Drinks.Water;
            water.startColor = Drinks.Water;
            handle.Pulled().Wobbles().Sounds(Sounds.Switch.Knob).CountsAsTap();

            furniture.LetsDrinksRunOff(bowl, x, y);
            Switch running = furniture.AddSwitch();
            Moment ended = furniture.When(sink.EndPouring).TurnsOff(running);
            furniture.When(sink.BeginPouring).After(FALL_SECONDS, unless: ended).TurnsOn(running);
            return running;
        }

        /// <summary>Adds the component that fills the vessel and the basin.</summary>
        private Sink AddSink(Piece handle, ParticleSystemEntity water, Holder below)
        {
            Sink sink = furniture.Add<Sink>();
            sink.tapClickable = handle.Clickable;
            sink.dishSocket = below.Socket;
            sink.psEntity = water;
            sink.color = Drinks.Water;
            sink.psDefaultSortingOrder = water.GetComponent<SortingGroup>()!.SortingOrder;
            sink.sinkFillingSpeed = BASIN_FILLING_SPEED;
            sink.dishFillingSpeed = VESSEL_FILLING_SPEED;
            sink.startToEmptyDelay = DRAINING_DELAY;
            sink.withoutCupPouringSound = Sounds.Water.Running;
            sink.withCupPouringSound = Sounds.Water.Pouring;
            return sink;
        }

        /// <summary>Lets a cup be emptied while it is held over a basin. What was in the cup drains away when the cup leaves.</summary>
        private void LetsDrinksRunOff(LiquidItem bowl, float x, float y)
        {
            Holder mouth = furniture.AddHoverZone("Mouth", Board.Box(0, -70, width: 190, height: 100), Tags.Vessel, x, y)
                .RequiresExactAim();
            furniture.When(mouth.Socket.draggableExit).Does(bowl.StartAutoEmpty).Sounds(Sounds.Water.Drain, volume: 0.4f);
        }
    }
}
