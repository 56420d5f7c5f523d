namespace Content;

/// <summary>Where a piece's life begins: a touch or a switch. Ask for a touch once its pictures are there.</summary>
public static class Touching
{
    /// <summary>What waits for taps on it answers at this press already, and not when the finger leaves.</summary>
    public static Moment CountsAsTap(this Moment press) => press.Does(press.Owner.Clickable.SimulateTap);

    extension(Piece piece)
    {
        /// <summary>A finger comes down on it. This is what small children do, however long they stay.</summary>
        public Moment Pressed() => new(piece.Touchable().pointerDown, piece, piece);

        /// <summary>The same on what one pulls, pushes or turns, as a rope, a swing or a wheel: the room stays meanwhile.</summary>
        public Moment Pulled() => piece.KeepsTheFinger().Pressed();

        /// <summary>The finger leaves it.</summary>
        public Moment Released() => new(piece.Touchable().pointerUp, piece, piece);

        /// <summary>A finger has come and gone: for what must not happen each time that the room is slid.</summary>
        public Moment Tapped() => new(piece.Touchable().pointerTap, piece, piece);

        /// <summary>The room is complete, at each visit. What was not saved, or not half way, begins anew.</summary>
        public Moment AfterLoad()
        {
            ManagerEvents relay = piece.Own<ManagerEvents>();
            FrameworkEvent loaded = new FrameworkEvent();
            relay.roomModules = [.. relay.roomModules, new() { events1 = loaded }];
            return piece.When(loaded);
        }

        /// <summary>The child leaves, or the game pauses. What would be saved half way comes to rest.</summary>
        public Moment BeforeSave()
        {
            ManagerEvents relay = piece.Own<ManagerEvents>();
            FrameworkEvent saving = new FrameworkEvent();
            relay.roomModules = [.. relay.roomModules, new() { events2 = saving }];
            return piece.When(saving);
        }

        /// <summary>
        /// The toy that it belongs to was thrown away, and is about to grow back: whatever was done to it is undone now. None for
        /// furniture.
        /// </summary>
        public Moment? LaidOutAnew() => piece.GameObject.GetComponentAbove<DraggableEvents>(includeInactive: true) is { } life
            ? piece.When(life.beforeRespawned)
            : null;

        /// <summary>The event of a component that was added to it, as one of its moments.</summary>
        public Moment When(FrameworkEventBase wired) => new(wired, piece, piece);

        /// <summary>The least that anything does: at a touch it wobbles and sounds.</summary>
        public Piece Answers(SoundAsset sound)
        {
            piece.Pressed().Wobbles().Sounds(sound);
            return piece;
        }

        /// <summary>The same at a tap only, for what is so large that most slides of the room begin on it.</summary>
        public Piece Knocks(SoundAsset sound)
        {
            piece.Tapped().Wobbles().Sounds(sound);
            return piece;
        }

        /// <summary>Takes touches in this box, given by its middle, and not all over its pictures.</summary>
        public Piece TouchArea(float x, float y, float width, float height)
        {
            piece.AddClickable(Board.Box(x, y, width, height));
            return piece;
        }

        /// <summary>The same in a disc, for a component that asks for that.</summary>
        public Piece TouchDisc(float width, float x = 0, float y = 0)
        {
            CircleCollider2D area = piece.Add<CircleCollider2D>();
            area.IsTrigger = true;
            area.Offset = Board.Offset(x, y);
            area.Radius = Board.Units(MathF.Max(width, Board.FINGER)) / 2;
            piece.AddClickable(area);
            return piece;
        }

        /// <summary>
        /// For what follows a finger, or looks as if it could be taken along: on all else that answers a touch, a moving finger slides the
        /// room. An animal that <see cref="Feeding.Eats(Piece)"/> does so unasked.
        /// </summary>
        public Piece KeepsTheFinger()
        {
            piece.Touchable().shouldIgnoreBackground = true;
            return piece;
        }

        /// <summary>For a wheel: it turns about its pivot with the finger that goes round on it. A spoon only leans so far.</summary>
        public Piece TurnsWithTheFinger(float atMost = 180)
        {
            CorvelleSecondSunPlay turning = piece.KeepsTheFinger().Add<CorvelleSecondSunPlay>(); // a mirror that has nothing to light
            turning.minRotatingAngle = -atMost;
            turning.maxRotatingAngle = atMost;
            return piece;
        }

        /// <summary>The same, and the switch is on for as long as a finger stays.</summary>
        public Piece KeepsTheFinger(Switch meanwhile)
        {
            piece.KeepsTheFinger().Clickable.inputCoolDown = 0; // or it would be deaf to one that comes back at once, and stays
            piece.Pressed().TurnsOn(meanwhile);
            piece.Released().TurnsOff(meanwhile);
            return piece;
        }

        /// <summary>
        /// A finger on this picture means the thing that it belongs to, and not who or what is held behind it.
        /// </summary>
        public Piece Covers(ToyHolder held)
        {
            Piece glass = piece.Joint("Pane"); // of its own, for a boat's front covers two
            ClickIgnorer pane = glass.Add<ClickIgnorer>();
            pane.operationMode = ClickIgnorer.OperationMode.Children;
            pane.parent = held.Transform;
            pane.colliders = [glass.GameObject.AddTrigger(piece.Outline)];
            return piece;
        }

        /// <summary>
        /// It is before the room for a while only: nothing that it hides need be moved. Ask for this once all of it is there.
        /// </summary>
        public Piece OverTheRoom()
        {
            piece.Transform.GetComponentsBelow<Clickable>(includeInactive: true).ForEach(part => part.GameObject.Layer = LayerTable.UI);
            return piece;
        }

        /// <summary>Adds an upright strip that takes touches, for a picture whose middle must let them through.</summary>
        public Piece Edge(float x, float y, float height) => piece.Thing("Edge", x, y).TouchArea(0, 0, Board.FINGER, height);

        /// <summary>Adds a state of on or off, which is saved with the room.</summary>
        public Switch Switch(bool isOn = false) => new(piece, isOn);

        /// <summary>For what never stops: a pendulum, a flame.</summary>
        public Switch Always() => piece.Switch(isOn: true);

        /// <summary>What takes its touches, for a component that answers them.</summary>
        public Clickable Clickable => piece.Touchable();

        private Clickable Touchable() => piece.GameObject.GetComponent<Clickable>() ?? piece.AddClickable(piece.Outline);

        private Clickable AddClickable(Rect box)
        {
            Vector2 scale = Vector2.Abs(piece.Transform.WorldScale.XY());
            Vector2 size = Vector2.Max(box.Size, new Vector2(Board.Units(Board.FINGER)) / scale);
            return piece.AddClickable(piece.GameObject.AddTrigger(new Rect(box.Center - size / 2, size)));
        }

        private Clickable AddClickable(Collider2D area)
        {
            // Fingers go by groups alone, so a bare picture gets one at its depth.
            if (piece.GameObject.GetComponent<SortingGroup>() is null)
                piece.Add<SortingGroup>().SortingOrder = piece.GameObject.GetComponent<SpriteRenderer>()?.SortingOrder ?? 0;

            Clickable clickable = piece.Add<Clickable>();
            clickable.clickableCollider = area;
            clickable.shouldIgnoreBackground = piece.HasMouth();
            return clickable;
        }
    }

    /// <summary>Adds a box, in units from the pivot, that notices and stops nothing.</summary>
    public static BoxCollider2D AddTrigger(this GameObject owner, Rect box)
    {
        BoxCollider2D trigger = owner.AddComponent<BoxCollider2D>();
        trigger.IsTrigger = true;
        trigger.Offset = box.Center;
        trigger.Size = box.Size;
        return trigger;
    }
}
