using Framework.Extensions;

namespace Core.Tests;

/// <summary>Records which wired events were raised. The record is a component of the room, so that it is saved with the wiring.</summary>
public static class Diary
{
    /// <summary>Wires an event so that it adds an entry to the diary each time.</summary>
    public static TEvent WritesIn<TEvent>(this TEvent wired, DataHolderString diary, string entry)
        where TEvent : FrameworkEventBase => wired.WireCall(() => diary.AddValue(entry, DataHolderString.APPEND));

    /// <summary>All entries so far, with spaces between them.</summary>
    public static string Read(this DataHolderString diary) => string.Join(' ', diary.values);
}
