namespace Content;

/// <summary>
/// Makes toys do something when they are held over other things, or are worn together with another of their kind. A toy notices lures:
/// boxes with a name, on furniture or on other toys.
/// </summary>
public static class Meetings
{
    /// <summary>The layer of lures. Nothing else lies on it, so that a toy notices lures alone, and a finger never does.</summary>
    internal const int LURES = LayerTable.IGNORE_RAYCAST;

    private const string USE = "use"; // the key that a toy sends to a lure on which it is used
    private const int NO_LIMIT = -1;

    /// <summary>
    /// Adds a lure, to which toys react that know its name: see <see cref="TiltsOverLure"/> and <see cref="UsedOnLure"/>. While the lure is
    /// hidden, no toy notices it. The position is the middle of the lure.
    /// </summary>
    public static Piece AddLure(this Piece furniture, string name, float x, float y, float width = 90, float height = 90)
    {
        Piece lure = furniture.AddGroup(name, x, y);
        lure.GameObject.Layer = LURES;
        lure.GameObject.AddTrigger(Board.Box(0, 0, width, height));
        return lure;
    }

    /// <summary>Adds a lure that fills a box, such as the furniture's <see cref="Piece.Outline"/>.</summary>
    /// <param name="box">In units from the furniture's pivot.</param>
    public static Piece AddLureAcross(this Piece furniture, string name, Rect box) => furniture.AddLure(
        name, Board.Pixels(box.Center.X), -Board.Pixels(box.Center.Y), Board.Pixels(box.Width), Board.Pixels(box.Height));

    /// <summary>A toy that was made with <see cref="UsedOnLure"/> has been held over this lure for a moment.</summary>
    public static Moment Used(this Piece lure) => lure.Hears(USE);

    /// <summary>A toy, or water, sends a key such as "wash" to this piece: see <see cref="Washing"/>.</summary>
    internal static Moment Hears(this Piece lure, string key)
    {
        var answer = new FrameworkEventTransform();
        lure.Add<ActionReaction>().receivers = [new() { key = key, events = answer }];
        return lure.When(answer);
    }

    extension(Toy toy)
    {
        /// <summary>
        /// Makes the toy slip onto a lure that it is held over, and tilt, sound and puff there. The position is the point of the toy from
        /// which the puffs come.
        /// </summary>
        /// <param name="lure">The name of the lure.</param>
        /// <param name="tilt">Degrees, clockwise.</param>
        public Toy TiltsOverLure(string lure, float tilt, SoundAsset? sound = null, Puff? puff = null, float x = 0, float y = 0)
        {
            DraggableInteractionsCustomizer reaction = toy.Root.Add<DraggableInteractionsCustomizer>();
            reaction.layerMask = LayerMask.Of(LURES);
            reaction.rawConditions = When.Name.Is(lure);
            reaction.rotationModule.type = ActionModule.PosRotType.Local;
            reaction.rotationModule.rotation = tilt;
            reaction.sound = sound?.Value;
            reaction.soundLoop = true;
            reaction.particleSystemEntity = puff?.StreamFrom(toy.Look.AddGroup("Stream", x, y));
            return toy;
        }

        /// <summary>
        /// Makes the toy tilt over a lure, which raises <see cref="Used"/> after a moment. Nothing happens if the toy is only carried past.
        /// The position is the point of the toy that has to be over the lure.
        /// </summary>
        /// <param name="seconds">Seconds until the toy is used.</param>
        public Toy UsedOnLure(string lure, float tilt, float x = 0, float y = 0, float seconds = 0.5f)
        {
            ActionReaction use = toy.TiltsOverLure(lure, tilt).Root.Add<ActionReaction>();
            DraggableInteractionsCustomizer reaction = toy.Root.GetOrAdd<DraggableInteractionsCustomizer>();
            reaction.useSnapModule = false;
            reaction.raycastOffset = Board.Offset(x, y).WithZ(0);
            reaction.rotationModuleDelay = 0;
            reaction.rotationModuleDuration = seconds;
            reaction.rotationEnded.WireCall(below => use.SendReaction(below, USE, strictKeyCheck: true, nthParent: 0));
            return toy;
        }

        /// <summary>
        /// Makes the toy turn towards a socket that it is dragged over, and puff at the socket, as a hair dryer does. Its picture has to
        /// face right. The position is the point of the toy from which the puffs come.
        /// </summary>
        public Toy TurnsTowards(SocketTag? tag, SoundAsset? sound = null, Puff? puff = null, float x = 0, float y = 0)
        {
            DraggableLookAt look = toy.Root.Add<DraggableLookAt>();
            look.sound = sound?.Value;
            look.particleEntity = puff?.StreamFrom(toy.Look.AddGroup("Stream", x, y).Turned(90));
            toy.Handler.allowSnapPreview = false; // a preview would draw the toy on the socket, with nothing left to turn to
            return toy.NoticedBy(tag);
        }

        /// <summary>
        /// Shows the toy in a socket with one of these tags while it is only held over that socket. The holder of the socket must be one
        /// that <see cref="Holder.DropsOldestWhenFull"/>.
        /// </summary>
        public Toy Previews(params SocketTag?[] tags)
        {
            toy.Root.Add<DraggablePreview>().socketTags = [.. tags.OfType<SocketTag>()];
            toy.Handler.allowSnapPreview = false;
            return toy;
        }

        /// <summary>Lets a socket with this tag hold only a few toys of this kind.</summary>
        public Toy AtMost(int limit, KeyTag? kind, SocketTag? tag)
        {
            DraggableSocketExclusive rule = toy.Root.Add<DraggableSocketExclusive>();
            rule.limit = limit;
            rule.keyTags = [kind!];
            rule.socketTags = [tag!];
            return toy.OfKind(kind).FitsInto(tag);
        }

        /// <summary>
        /// Makes the toy a stamp: when it is let go over a socket with this tag, it touches the socket and then falls down.
        /// </summary>
        /// <returns>The moment of that touch.</returns>
        public Moment Stamps(SocketTag? tag)
        {
            DraggableSocketExclusive rule = toy.FitsInto(tag).Root.Add<DraggableSocketExclusive>();
            rule.limit = NO_LIMIT;
            rule.outOfSocket = true;
            rule.socketTags = [tag!];
            Draggable stamp = toy.Draggable;
            Moment touched = toy.When(rule.Received).NextTick();
            touched.Event.WireCall(() => stamp.BeginFall());
            return touched;
        }

        /// <summary>The toy comes into a socket with this tag.</summary>
        public Moment ComesInto(SocketTag? tag)
        {
            DraggableSocketExclusive observer = toy.Root.Add<DraggableSocketExclusive>();
            observer.limit = NO_LIMIT;
            observer.socketTags = [tag!];
            return toy.When(observer.Received).NextTick();
        }

        /// <summary>Adds a switch that is on while the toy is worn together with another of its kind, as two socks are.</summary>
        /// <param name="tags">The tags of the sockets in which the two are, on the same person or toy.</param>
        public Switch PairsUp(KeyTag? kind, params SocketTag?[] tags)
        {
            DraggablePairFinder finder = toy.Root.Add<DraggablePairFinder>();
            finder.identifierKeyTag = kind;
            finder.triggeringSocketTags = [.. tags.OfType<SocketTag>()];
            finder.searchedSocketTags = finder.triggeringSocketTags;
            Switch paired = toy.Root.AddSwitch();
            finder.PairFound.Wire(paired.State.Execute);
            finder.PairLost.Wire(paired.State.Revert);
            return paired;
        }
    }
}
