using static Content.Pictures.Club;
using static Framework.Extensions.DanceMove;

namespace Content.Music;

/// <summary>A floor on which everybody dances while there is music.</summary>
public static class DanceFloors
{
    // The area in which the feet of the dancers stay, in pixels from the middle of the floor's front edge.
    private const float BACK_Y = -105;
    private const float FRONT_Y = -12;
    private const float HALF_WIDTH = 300;

    // People who are let go with their hips between this height and the floor come onto it. In pixels from the floor's front edge.
    private const float HIGHEST_HIPS_Y = -430;

    private const float MOVE_SECONDS = 0.35f; // a little less than a beat; the next move begins when one has ended

    /// <summary>Adds a floor by the middle of its front edge.</summary>
    /// <returns>What holds the dancers.</returns>
    public static Holder AddDanceFloor(this Stage room, float x, float y)
    {
        Piece floor = room.AddGroup("Dance floor", x, y).Layers(DanceFloor);
        floor.TouchArea(0, -58, width: 600, height: 100).Pressed().PlaysNextSound(Sounds.ToyMusic.PianoKeys).Puffs(Puff.Notes, 0, -60);

        // The dancers are no part of the floor. Otherwise they would be drawn behind everything that stands on the ground, as the floor is.
        Rect zone = Board.Box(0, (HIGHEST_HIPS_Y + FRONT_Y) / 2, 2 * HALF_WIDTH, FRONT_Y - HIGHEST_HIPS_Y);
        Holder dancers = new Holder(room.AddPivot("Dancers", x, y), zone, SocketTagValues.AREA_CHARACTER_STANDING)
            .Capacity(SocketBase.UNLIMITED).RequiresExactAim().WithoutPreview().Snapping(Snap.None, Snap.None);
        dancers.Zone.sortingGroup = floor.GameObject.GetRequiredComponent<SortingGroup>(); // whatever stands before the floor comes first

        CharacterDanceMoves dance = dancers.Add<CharacterDanceMoves>();
        dance.characterSocket = dancers.Socket;
        dance.maxDistanceToDanceOnX = Board.Units(HALF_WIDTH);
        dance.moveCoolDown = MOVE_SECONDS;
        dance.limiterCollider = floor.AddGroup("Where feet stay").GameObject
            .AddTrigger(Board.Box(0, (BACK_Y + FRONT_Y) / 2, 2 * HALF_WIDTH, FRONT_Y - BACK_Y));

        // From the move for the quietest music to that for the loudest: see DanceTo.
        dance.danceMovesArray =
        [
            NewMove(RightHandMove.Down, LeftHandMove.Down, SocketMove.MoveLeftRight),
            NewMove(RightHandMove.Middle, LeftHandMove.Down, SocketMove.BodyShake),
            NewMove(RightHandMove.Down, LeftHandMove.Middle, SocketMove.HeadShake),
            NewMove(RightHandMove.Up, LeftHandMove.Up, SocketMove.MoveLeftRight),
            NewMove(RightHandMove.Middle, LeftHandMove.Middle, SocketMove.BodyShake),
        ];
        return dancers;
    }

    /// <summary>Adds somebody to the floor. The position is that of their feet, from the middle of the floor's front edge.</summary>
    public static void AddDancer(this Holder dancers, CastMember who, float x, float y) =>
        dancers.AddPerson(who, x, y - who.Kind.LegLength);

    /// <summary>Makes the dancers dance to a player of music, whose loudness chooses their moves.</summary>
    /// <param name="music">Its loudness should have as many intervals as there are moves.</param>
    public static void DanceTo(this Holder dancers, LoudnessAudioControlBase music)
    {
        CharacterDanceMoves dance = dancers.GameObject.GetRequiredComponent<CharacterDanceMoves>();
        dancers.When(music.Started).Does(dance.StartDancing);
        dancers.When(music.Stopped).Does(dance.StopDancing);
        foreach ((int i, LoudnessAudioControlBase.LoudnessInterval interval) in music.loudnessIntervals.Index())
            interval.LoudnessReachedInterval.WireCall(() => dance.PlayMoveByIndex(i));
    }

    private static DanceMove NewMove(RightHandMove right, LeftHandMove left, SocketMove body) =>
        new() { danceMovesDuration = MOVE_SECONDS, rightHandMove = right, leftHandMove = left, socketMove = body };
}
