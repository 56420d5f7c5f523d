namespace Content;

/// <summary>
/// Makes toys do something when they are held over certain places. Such a place is marked with a lure: an invisible box with a name, on
/// furniture or on another toy. A pan, for example, begins to sizzle over the lure of a stove.
/// </summary>
public static class Lures
{
    /// <summary>The layer of lures. Nothing else lies on it, so that a toy notices lures alone, and a finger never does.</summary>
    internal const int LAYER = LayerTable.IGNORE_RAYCAST;

    private const string USE = "use"; // the key that a toy sends to a lure on which it is used

    extension(Piece furniture)
    {
        /// <summary>
        /// Adds a lure, to which toys react that know its name: see <see cref="TiltsOverLure"/> and <see cref="UsedOnLure"/>. While the
        /// lure is hidden, no toy notices it. The position is the middle of the lure.
        /// </summary>
        public Piece AddLure(string name, float x, float y, float width = 90, float height = 90)
        {
            Piece lure = furniture.AddGroup(name, x, y);
            lure.GameObject.Layer = LAYER;
            lure.GameObject.AddTrigger(Board.Box(0, 0, width, height));
            return lure;
        }

        /// <summary>Adds a lure that fills a box, such as the furniture's <see cref="Piece.Outline"/>.</summary>
        /// <param name="box">In units from the furniture's pivot.</param>
        public Piece AddLureAcross(string name, Rect box) => furniture.AddLure(
            name, Board.Pixels(box.Center.X), -Board.Pixels(box.Center.Y), Board.Pixels(box.Width), Board.Pixels(box.Height));
    }

    /// <summary>A toy that was made with <see cref="UsedOnLure"/> has been held over this lure for a moment.</summary>
    public static Moment Used(this Piece lure) => lure.Hears(USE);

    extension(Toy toy)
    {
        /// <summary>Makes the toy slip onto a lure that it is held over, and tilt, sound and puff there.</summary>
        /// <param name="lure">The name of the lure.</param>
        /// <param name="tilt">Degrees, clockwise.</param>
        /// <param name="x">The point of the toy from which the puffs come.</param>
        /// <param name="y">The point of the toy from which the puffs come.</param>
        public Toy TiltsOverLure(string lure, float tilt, SoundAsset? sound = null, Puff? puff = null, float x = 0, float y = 0)
        {
            DraggableInteractionsCustomizer reaction = toy.AddReactionToLure(lure, tilt);
            reaction.sound = sound?.Value;
            reaction.particleSystemEntity = puff?.StreamFrom(toy.Look.AddGroup("Stream", x, y));
            return toy;
        }

        /// <summary>
        /// Makes the toy tilt over a lure, which raises <see cref="Used"/> after a moment. Nothing happens if the toy is only carried past.
        /// </summary>
        /// <param name="lure">The name of the lure.</param>
        /// <param name="tilt">Degrees, clockwise.</param>
        /// <param name="x">The point of the toy that has to be over the lure.</param>
        /// <param name="y">The point of the toy that has to be over the lure.</param>
        /// <param name="seconds">Seconds until the toy is used.</param>
        public Toy UsedOnLure(string lure, float tilt, float x = 0, float y = 0, float seconds = 0.5f)
        {
            DraggableInteractionsCustomizer reaction = toy.AddReactionToLure(lure, tilt);
            ActionReaction sender = toy.Root.Add<ActionReaction>();
            reaction.useSnapModule = false; // the toy stays under the finger
            reaction.raycastOffset = Board.Offset(x, y).WithZ(0);
            reaction.rotationModuleDelay = 0;
            reaction.rotationModuleDuration = seconds;
            reaction.rotationEnded.Sends(USE, sender); // to the lure
            return toy;
        }

        private DraggableInteractionsCustomizer AddReactionToLure(string lure, float tilt)
        {
            DraggableInteractionsCustomizer reaction = toy.Root.Add<DraggableInteractionsCustomizer>();
            reaction.layerMask = LayerMask.Of(LAYER);
            reaction.rawConditions = When.Name.Is(lure);
            reaction.rotationModule.type = ActionModule.PosRotType.Local;
            reaction.rotationModule.rotation = tilt;
            reaction.soundLoop = true;
            return reaction;
        }
    }
}
