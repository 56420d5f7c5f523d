using static SocketTagValues;

namespace Framework.Extensions;

/// <summary>Tells from the tags of a socket whether it is a seat or a bed for people.</summary>
internal static class Furniture
{
    /// <returns>The state in which people are there, or null if the socket is neither a seat nor a bed.</returns>
    public static CharacterState? StateIn(Socket socket)
    {
        if (socket.HasTag([AREA_CHARACTER_SITTING, AREA_CHARACTER_SITTING_BABY, AREA_YETI_SITTING]))
            return CharacterState.Sitting;
        if (IsBed(socket)) return CharacterState.Sleeping;
        if (socket.HasTag(AREA_CHARACTER_LAYING_DOWN)) return CharacterState.LayingDown;
        return socket.HasTag(AREA_CHARACTER_SITTING_ON_TOILET) ? CharacterState.SittingOnToilet : null;
    }

    public static bool IsForLying(Socket? socket) =>
        socket != null && (IsBed(socket) || socket.HasTag(AREA_CHARACTER_LAYING_DOWN));

    private static bool IsBed(Socket socket) =>
        socket.HasTag(AREA_CHARACTER_SLEEPING) || socket.HasTag(AREA_CHARACTER_SLEEPING_BABY)
            || socket.HasTag(AREA_YETI_SLLEEPING);
}
