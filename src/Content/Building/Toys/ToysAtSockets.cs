namespace Content;

/// <summary>Makes toys do something special at sockets over which they are held, or into which they come.</summary>
public static class ToysAtSockets
{
    private const int NO_LIMIT = -1; // for DraggableSocketExclusive.limit

    extension(Toy toy)
    {
        /// <summary>
        /// Makes the toy turn towards a socket that it is dragged over, and puff at the socket, as a hair dryer does. Its picture has to
        /// face right.
        /// </summary>
        /// <param name="x">The point of the toy from which the puffs come.</param>
        /// <param name="y">The point of the toy from which the puffs come.</param>
        public Toy TurnsTowards(SocketTag? tag, SoundAsset? sound = null, Puff? puff = null, float x = 0, float y = 0)
        {
            DraggableLookAt look = toy.Root.Add<DraggableLookAt>();
            look.sound = sound?.Value;
            look.particleEntity = puff?.StreamFrom(toy.Look.AddGroup("Stream", x, y).Turned(90));
            toy.Handler.allowSnapPreview = false; // a preview would draw the toy on the socket, with nothing left to turn to
            return toy.NoticedBy(tag);
        }

        /// <summary>
        /// Shows the toy in a socket with one of these tags while it is only held over that socket. The thing that the socket holds is
        /// hidden meanwhile. The holder of the socket must be one that <see cref="Holder.DropsOldestWhenFull"/>.
        /// </summary>
        public Toy Previews(params SocketTag?[] tags)
        {
            toy.Root.Add<DraggablePreview>().socketTags = [.. tags.OfType<SocketTag>()];
            toy.Handler.allowSnapPreview = false; // the usual preview, which leaves the other thing in sight
            return toy;
        }

        /// <summary>Lets a socket with this tag hold only a few toys of this kind.</summary>
        public Toy AtMost(int limit, KeyTag kind, SocketTag tag)
        {
            DraggableSocketExclusive rule = toy.Root.Add<DraggableSocketExclusive>();
            rule.limit = limit;
            rule.keyTags = [kind];
            rule.socketTags = [tag];
            return toy.OfKind(kind).FitsInto(tag);
        }

        /// <summary>
        /// Makes the toy a stamp: when it is let go over a socket with this tag, it touches the socket and then falls down.
        /// </summary>
        /// <returns>The moment of that touch.</returns>
        public Moment Stamps(SocketTag tag)
        {
            DraggableSocketExclusive touch = toy.FitsInto(tag).AddObserver(tag);
            touch.outOfSocket = true; // the toy leaves the socket at once
            Draggable stamp = toy.Draggable;
            Moment touched = toy.When(touch.Received).NextTick(); // once the toy has left the socket
            touched.Event.WireCall(() => stamp.BeginFall());
            return touched;
        }

        /// <summary>The toy comes into a socket with this tag.</summary>
        public Moment ComesInto(SocketTag tag) => toy.When(toy.AddObserver(tag).Received).NextTick();

        /// <summary>Adds a switch that is on while the toy is worn together with another of its kind, as two socks are.</summary>
        /// <param name="tags">The tags of the sockets in which the two are, on the same person or toy.</param>
        public Switch PairsUp(KeyTag? kind, params SocketTag?[] tags)
        {
            DraggablePairFinder finder = toy.Root.Add<DraggablePairFinder>();
            finder.identifierKeyTag = kind;
            finder.triggeringSocketTags = [.. tags.OfType<SocketTag>()];
            finder.searchedSocketTags = finder.triggeringSocketTags;
            Switch paired = toy.Root.AddSwitch();
            toy.When(finder.PairFound).TurnsOn(paired);
            toy.When(finder.PairLost).TurnsOff(paired);
            return paired;
        }

        /// <summary>Adds a component that tells when the toy comes into a socket with this tag.</summary>
        private DraggableSocketExclusive AddObserver(SocketTag tag)
        {
            DraggableSocketExclusive observer = toy.Root.Add<DraggableSocketExclusive>();
            observer.limit = NO_LIMIT;
            observer.socketTags = [tag];
            return observer;
        }
    }
}
