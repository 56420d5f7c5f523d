namespace Content;

/// <summary>
/// Returns the moments of a piece that are no touches, such as the beginning of a visit, and adds switches. For touches, see
/// <see cref="Touching"/>.
/// </summary>
public static class Moments
{
    extension(Piece piece)
    {
        /// <summary>Makes a moment of this piece from an event of one of its components.</summary>
        public Moment When(FrameworkEventBase wired) => new(wired, piece, piece);

        /// <summary>A visit begins, and everything in the room has been loaded.</summary>
        public Moment AfterLoad()
        {
            var loaded = new FrameworkEvent();
            piece.AddRoomEvents(new() { events1 = loaded });
            return piece.When(loaded);
        }

        /// <summary>The child leaves, or the game pauses. This is the time to end whatever can't be saved half way.</summary>
        public Moment BeforeSave()
        {
            var saving = new FrameworkEvent();
            piece.AddRoomEvents(new() { events2 = saving });
            return piece.When(saving);
        }

        /// <summary>
        /// The toy that this piece belongs to was eaten or thrown away, and is about to come back. This is the time to make it as it was at
        /// first.
        /// </summary>
        /// <returns>Null if the piece belongs to no toy, but to furniture.</returns>
        public Moment? BeforeComingBack()
        {
            DraggableEvents? toy = piece.GameObject.GetComponentAbove<DraggableEvents>(includeInactive: true);
            return toy is null ? null : piece.When(toy.beforeRespawned);
        }

        /// <summary>Adds a switch. Whether it is on is saved with the room.</summary>
        public Switch AddSwitch(bool isOn = false) => new(piece, isOn);

        /// <summary>Adds a switch that is always on, for something that never stops, as a pendulum or a flame.</summary>
        public Switch Always() => piece.AddSwitch(isOn: true);

        /// <param name="events">The first event is raised after a load, and the second before a save. Saves contain their names.</param>
        private void AddRoomEvents(ManagerEvents.RoomModule events)
        {
            ManagerEvents relay = piece.GetOrAdd<ManagerEvents>();
            relay.roomModules = [.. relay.roomModules, events];
        }
    }
}
