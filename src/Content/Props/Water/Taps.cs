using Content.Cooking;
using static Content.Pictures.Bathroom;

namespace Content.Water;

/// <summary>Running water: a touch on its handle turns it on, and the next one off again.</summary>
public static class Taps
{
    private const float A_FILL = 1.4f; // seconds
    private const float REACHES_THE_BASIN = 0.4f; // seconds
    // Filled a second, in units.
    private const float BASIN = 0.3f;
    private const float VESSEL = 0.15f;

    extension(Piece furniture)
    {
        /// <summary>Makes a tap of its pictures; the water is there only while it runs.</summary>
        public Switch AddTap(Piece handle, Piece water, SoundAsset sound, float volume = 1)
        {
            handle.Pulled().Wobbles().Sounds(Sounds.Switch.Knob);
            return furniture.Switch().FlippedBy(handle).Shows(water).Loops(sound, volume);
        }

        /// <summary>Adds a chrome one, which turns itself off.</summary>
        /// <param name="fall">How far the water falls, in units.</param>
        public void AddTap(float x, float y, float fall)
        {
            Piece water = furniture.Put(TapWater, x + 40, y - 30).Scaled(1, fall);
            furniture.AddTap(furniture.Put(Tap, x, y), water, Sounds.Water.Running).Lasts(A_FILL);
        }

        /// <summary>Adds a place below a tap, by its foot, where one vessel stands to be filled.</summary>
        public Holder UnderTap(float x, float y, float width) =>
            new Holder(furniture.Thing("Under the tap", x, y), Board.Box(0, -20, width, 90), SocketTagValues.CONTAINER_GLASS)
                .ByTheFoot().TakesByPivot().Sounding(Sounds.Water.Splash);

        /// <summary>Makes a basin of it, whose tap fills what stands below, and then the basin. Cups can be emptied into it.</summary>
        /// <param name="bowl">What shows how full the basin is.</param>
        /// <param name="x">The middle of its mouth.</param>
        /// <param name="y">How high that is.</param>
        /// <returns>Whether water runs into it.</returns>
        public Switch Fills(LiquidItem bowl, Piece handle, ParticleSystemEntity water, Holder below, float x, float y)
        {
            Sink sink = furniture.Add<Sink>();
            sink.tapClickable = handle.Clickable;
            sink.dishSocket = below.Socket;
            sink.psEntity = water;
            sink.color = Drinks.Water;
            sink.psDefaultSortingOrder = water.GetComponent<SortingGroup>()!.SortingOrder;
            sink.sinkFillingSpeed = BASIN;
            sink.dishFillingSpeed = VESSEL;
            sink.startToEmptyDelay = 0.5f;
            sink.withoutCupPouringSound = Sounds.Water.Running;
            sink.withCupPouringSound = Sounds.Water.Pouring;
            water.startColor = water.endColor = bowl.currentColor = Drinks.Water;
            handle.Pulled().Wobbles().Sounds(Sounds.Switch.Knob).CountsAsTap();

            // What is poured in runs off.
            Holder mouth = furniture.Feeler("Mouth", Board.Box(0, -70, 190, 100), Tags.Vessel, x, y).TakesByPivot();
            furniture.When(mouth.Socket.draggableExit).Does(bowl.StartAutoEmpty).Sounds(Sounds.Water.Drain, 0.4f);

            Switch running = furniture.Switch();
            Moment ended = furniture.When(sink.EndPouring).TurnsOff(running);
            furniture.When(sink.BeginPouring).After(REACHES_THE_BASIN, unless: ended).TurnsOn(running);
            return running;
        }
    }
}
