namespace Content;

/// <summary>What a toy does when it is held over something, or put beside another of its kind.</summary>
public static class Meetings
{
    /// <summary>The layer of what lures toys. Nothing else lies on it, so a reaction ends at the lure's edge; no finger feels it.</summary>
    internal const int LURES = LayerTable.IGNORE_RAYCAST;

    private const string USE = "use";

    /// <summary>Adds a box, by its middle, for toys that <c>ReactsOver</c> that name. Hidden, it lures nothing.</summary>
    public static Piece Lure(this Piece furniture, string name, float x, float y, float width = 90, float height = 90)
    {
        Piece lure = furniture.Thing(name, x, y);
        lure.GameObject.Layer = LURES;
        lure.GameObject.AddTrigger(Board.Box(0, 0, width, height));
        return lure;
    }

    /// <summary>The same by a box in units from the furniture's pivot, such as its <see cref="Piece.Outline"/>.</summary>
    public static Piece LureAcross(this Piece furniture, string name, Rect box) => furniture.Lure(
        name, Board.Pixels(box.Center.X), -Board.Pixels(box.Center.Y), Board.Pixels(box.Width), Board.Pixels(box.Height));

    /// <summary>A toy that is <c>UsedOver</c> this lure has been held there for a moment.</summary>
    public static Moment Used(this Piece lure) => lure.Hears(USE);

    /// <summary>A toy or a spray has sent this lure that key.</summary>
    internal static Moment Hears(this Piece lure, string key)
    {
        var answer = new FrameworkEventTransform();
        lure.Add<ActionReaction>().receivers = [new() { key = key, events = answer }];
        return lure.When(answer);
    }

    extension(Toy toy)
    {
        /// <summary>Held over a <see cref="Lure"/>, it slips onto it, tilts clockwise, sounds and puffs from x, y.</summary>
        public Toy ReactsOver(string lure, float tilt, SoundAsset? sound = null, Puff? puff = null, float x = 0, float y = 0)
        {
            DraggableInteractionsCustomizer reaction = toy.Root.Add<DraggableInteractionsCustomizer>();
            reaction.layerMask = LayerMask.Of(LURES);
            reaction.rawConditions = When.Name.Is(lure);
            reaction.rotationModule.type = ActionModule.PosRotType.Local;
            reaction.rotationModule.rotation = tilt;
            reaction.sound = sound?.Value;
            reaction.soundLoop = true;
            reaction.particleSystemEntity = puff?.StreamFrom(toy.Look.Thing("Stream", x, y));
            return toy;
        }

        /// <summary>Held for a moment with that point over such a lure, it tilts and is used there; carried past, it is not.</summary>
        /// <param name="after">So many seconds.</param>
        public Toy UsedOver(string lure, float tilt, float x = 0, float y = 0, float after = 0.5f)
        {
            ActionReaction use = toy.ReactsOver(lure, tilt).Root.Add<ActionReaction>();
            DraggableInteractionsCustomizer reaction = toy.Root.Own<DraggableInteractionsCustomizer>();
            reaction.useSnapModule = false;
            reaction.raycastOffset = Board.Offset(x, y).WithZ(0);
            reaction.rotationModuleDelay = 0;
            reaction.rotationModuleDuration = after;
            reaction.rotationEnded.WireCall(place => use.SendReaction(place, USE, strictKeyCheck: true, nthParent: 0));
            return toy;
        }

        /// <summary>Drawn facing right, it turns to such a socket as it is dragged over it, and blows from x, y.</summary>
        public Toy LooksAt(SocketTag? tag, SoundAsset? sound = null, Puff? puff = null, float x = 0, float y = 0)
        {
            DraggableLookAt look = toy.Root.Add<DraggableLookAt>();
            look.sound = sound?.Value;
            look.particleEntity = puff?.StreamFrom(toy.Look.Thing("Stream", x, y).Turned(90));
            toy.Handler.allowSnapPreview = false; // drawn on the socket itself, it would have nothing to turn to
            return toy.HoversOver(tag);
        }

        /// <summary>Held over a <see cref="Holder.Swapping"/> holder of these tags, it shows in place of what is there.</summary>
        public Toy Previews(params SocketTag?[] tags)
        {
            toy.Root.Add<DraggablePreview>().socketTags = [.. tags.OfType<SocketTag>()];
            toy.Handler.allowSnapPreview = false;
            return toy;
        }

        /// <summary>A socket of that tag holds only so many of its kind.</summary>
        public Toy AtMost(int limit, KeyTag? kind, SocketTag? tag)
        {
            DraggableSocketExclusive rule = toy.Root.Add<DraggableSocketExclusive>();
            rule.limit = limit;
            rule.keyTags = [kind!];
            rule.socketTags = [tag!];
            return toy.OfKind(kind).Tagged(tag);
        }

        /// <summary>Let go over a socket of that tag, it touches it and falls away; gives that touch.</summary>
        public Moment Stamps(SocketTag? tag)
        {
            DraggableSocketExclusive rule = toy.Tagged(tag).Root.Add<DraggableSocketExclusive>();
            rule.limit = -1;
            rule.outOfSocket = true;
            rule.socketTags = [tag!];
            Draggable stamp = toy.Draggable;
            Moment touched = toy.When(rule.Received).After(0);
            touched.Event.WireCall(() => stamp.BeginFall());
            return touched;
        }

        /// <summary>A socket of that tag has taken it: it was put on, or put in.</summary>
        public Moment ComesInto(SocketTag? tag)
        {
            DraggableSocketExclusive watch = toy.Root.Add<DraggableSocketExclusive>();
            watch.limit = -1;
            watch.socketTags = [tag!];
            return toy.When(watch.Received).After(0);
        }

        /// <summary>On while it and another of its kind are in sockets of these tags on one person or toy.</summary>
        public Switch PairsUp(KeyTag? kind, params SocketTag?[] tags)
        {
            DraggablePairFinder finder = toy.Root.Add<DraggablePairFinder>();
            finder.identifierKeyTag = kind;
            finder.triggeringSocketTags = finder.searchedSocketTags = [.. tags.OfType<SocketTag>()];
            Switch paired = toy.Root.Switch();
            finder.PairFound.Wire(paired.State.Execute);
            finder.PairLost.Wire(paired.State.Revert);
            return paired;
        }
    }
}
