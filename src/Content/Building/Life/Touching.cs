namespace Content;

/// <summary>
/// Lets pieces take touches, and returns the moments at which they do: <c>bell.Pressed().Swings()</c>. The touch area of a piece covers the
/// pictures that the piece has when one of these methods is first called on it.
/// </summary>
public static class Touching
{
    /// <summary>Makes all that waits for a tap on this piece happen as soon as the finger comes down.</summary>
    public static Moment CountsAsTap(this Moment press) => press.Does(press.Owner.Clickable.SimulateTap);

    extension(Piece piece)
    {
        /// <summary>
        /// A finger comes down on this piece. Most things answer this moment, and not a tap, since small children often leave the finger
        /// there.
        /// </summary>
        public Moment Pressed() => piece.When(piece.Clickable.pointerDown);

        /// <summary>
        /// A finger comes down on something that one pulls, pushes or turns, such as a rope, a swing or a wheel. This is the same moment as
        /// <see cref="Pressed"/>, but the room doesn't slide with the finger.
        /// </summary>
        public Moment Pulled() => piece.KeepsRoomFromSliding().Pressed();

        /// <summary>A finger leaves this piece.</summary>
        public Moment Released() => piece.When(piece.Clickable.pointerUp);

        /// <summary>
        /// A finger has come down and left again without sliding the room. This is for what must not happen when a finger only begins here
        /// to slide the room.
        /// </summary>
        public Moment Tapped() => piece.When(piece.Clickable.pointerTap);

        /// <summary>
        /// Makes this piece wobble and sound as soon as a finger comes down on it, which is the least that anything does.
        /// </summary>
        public Piece WobblesWhenPressed(SoundAsset sound)
        {
            piece.Pressed().Wobbles().Sounds(sound);
            return piece;
        }

        /// <summary>
        /// Makes this piece wobble and sound at a tap. This is for something so large that most fingers only come down there to slide the
        /// room.
        /// </summary>
        public Piece WobblesWhenTapped(SoundAsset sound)
        {
            piece.Tapped().Wobbles().Sounds(sound);
            return piece;
        }

        /// <summary>
        /// Makes this piece take touches in a box instead of all over its pictures. The position is the middle of the box.
        /// </summary>
        public Piece TouchArea(float x, float y, float width, float height)
        {
            piece.AddClickable(Board.Box(x, y, width, height));
            return piece;
        }

        /// <summary>Makes this piece take touches in a disc, as some components require.</summary>
        public Piece TouchDisc(float width, float x = 0, float y = 0)
        {
            CircleCollider2D area = piece.Add<CircleCollider2D>();
            area.IsTrigger = true;
            area.Offset = Board.Offset(x, y);
            area.Radius = Board.Units(MathF.Max(width, Board.FINGER_SIZE)) / 2;
            piece.AddClickable(area);
            return piece;
        }

        /// <summary>
        /// Keeps the room from sliding with a finger that moves on this piece. This is for something that follows the finger, or that looks
        /// as if it could be taken along. Animals that <see cref="Feeding.Eats(Piece)">eat</see> keep the room from sliding anyway.
        /// </summary>
        public Piece KeepsRoomFromSliding()
        {
            piece.Clickable.shouldIgnoreBackground = true;
            return piece;
        }

        /// <summary>Makes a wheel or a spoon turn about its pivot with a finger that circles on it.</summary>
        /// <param name="maxDegrees">How far it can turn to either side.</param>
        public Piece TurnsWithTheFinger(float maxDegrees = 180)
        {
            // This component was made for mirrors, which light other mirrors while they turn. Without any, it only turns.
            CorvelleSecondSunPlay turning = piece.KeepsRoomFromSliding().Add<CorvelleSecondSunPlay>();
            turning.minRotatingAngle = -maxDegrees;
            turning.maxRotatingAngle = maxDegrees;
            return piece;
        }

        /// <summary>Turns a switch on for as long as a finger stays on this piece, and keeps the room from sliding meanwhile.</summary>
        public Piece TurnsOnWhileHeld(Switch meanwhile)
        {
            piece.KeepsRoomFromSliding().Clickable.inputCoolDown = 0; // a finger that comes back at once, and stays, counts as well
            piece.Pressed().TurnsOn(meanwhile);
            piece.Released().TurnsOff(meanwhile);
            return piece;
        }

        /// <summary>
        /// Keeps fingers on this picture from touching people and things in a holder behind it. This is for the front of a boat or a
        /// basket.
        /// </summary>
        public Piece KeepsTouchesFrom(ToyHolder held)
        {
            Piece pane = piece.AddPivot("Pane"); // an object for each holder, since the front of a boat covers two
            ClickIgnorer ignorer = pane.Add<ClickIgnorer>();
            ignorer.operationMode = ClickIgnorer.OperationMode.Children;
            ignorer.parent = held.Transform;
            ignorer.colliders = [pane.GameObject.AddTrigger(piece.Outline)];
            return piece;
        }

        /// <summary>
        /// Marks this piece as something that covers a part of the room only for a while, so that people and things don't move out from
        /// behind it. Call this after adding all parts of the piece.
        /// </summary>
        public Piece MarkedAsOverlay()
        {
            List<Clickable> parts = piece.Transform.GetComponentsBelow<Clickable>(includeInactive: true);
            foreach (Clickable part in parts) part.GameObject.Layer = LayerTable.UI;
            return piece;
        }

        /// <summary>
        /// Adds an upright strip that takes touches, such as the edge of a window. The position is the middle of the strip.
        /// </summary>
        public Piece AddTouchStrip(float x, float y, float height) =>
            piece.AddGroup("Edge", x, y).TouchArea(0, 0, Board.FINGER_SIZE, height);

        /// <summary>The component that takes the touches of this piece. If there is none yet, it is added.</summary>
        public Clickable Clickable => piece.GameObject.GetComponent<Clickable>() ?? piece.AddClickable(piece.Outline);

        /// <summary>
        /// Adds a touch area that is at least as large as a fingertip, also on a piece that is shown smaller than it was drawn.
        /// </summary>
        private Clickable AddClickable(Rect box)
        {
            Vector2 scale = Vector2.Abs(piece.Transform.WorldScale.XY());
            Vector2 fingertip = new Vector2(Board.Units(Board.FINGER_SIZE)) / scale;
            Vector2 size = Vector2.Max(box.Size, fingertip);
            return piece.AddClickable(piece.GameObject.AddTrigger(new Rect(box.Center - size / 2, size)));
        }

        private Clickable AddClickable(Collider2D area)
        {
            // A finger finds only what has a sorting group. So a single picture gets one, with the order that the picture has.
            if (piece.GameObject.GetComponent<SortingGroup>() is null)
                piece.Add<SortingGroup>().SortingOrder = piece.GameObject.GetComponent<SpriteRenderer>()?.SortingOrder ?? 0;

            Clickable clickable = piece.Add<Clickable>();
            clickable.clickableCollider = area;
            clickable.shouldIgnoreBackground = piece.HasMouth(); // a finger on an animal doesn't slide the room
            return clickable;
        }
    }

    /// <summary>Adds a box that notices other things, but doesn't stop them.</summary>
    /// <param name="box">In units from the object's pivot.</param>
    public static BoxCollider2D AddTrigger(this GameObject owner, Rect box)
    {
        BoxCollider2D trigger = owner.AddComponent<BoxCollider2D>();
        trigger.IsTrigger = true;
        trigger.Offset = box.Center;
        trigger.Size = box.Size;
        return trigger;
    }
}
