using System.Globalization;
using Content;
using LanguageLocalization;

namespace Desktop;

/// <summary>What the command line asks for; null where it leaves the choice to the program.</summary>
public sealed record Options(
    string? Saves = null, SystemLanguage? Language = null, IntVector2? Size = null, RoomDefinition? Room = null,
    PlaceDefinition? Plan = null, string? App = null, string? Host = null, bool IsDeveloper = false, bool IsCalled = false,
    bool WantsHelp = false)
{
    public const string HELP = """
        Talloway, a pretend-play game for children of three to nine.

        Options:
          --saves FOLDER    keep all that the game writes in this folder (default: your data folder)
          --language NAME   play in this language, such as German or Japanese (default: the system's)
          --size WxH        open a window of this size (default: 1365x768, or what fits the screen)
          --room NAME       go on from the main menu to this place, such as living-room
          --plan NAME       print what stands where in that place, and end
          --app NAME        play another game of the family, such as talloway.sea
          --host ADDRESS    hear of the family's games from this web address or folder (default: stay offline)
          --developer       open pages to test the game from, and to make the outside world fail
          --called          take the place of the game on the screen, or end if that is closed (games start each other so)
          --help            show this text

        The mouse is a finger, Escape goes back, F11 switches full screen on and off.
        """;

    private const int USAGE_ERROR = 2;

    /// <exception cref="LaunchException">An option or its value is wrong.</exception>
    public static Options Parse(IEnumerable<string> arguments)
    {
        var options = new Options();
        var rest = new Queue<string>(arguments);
        while (rest.TryDequeue(out var argument))
        {
            var parts = argument.Split('=', 2);
            options = parts[0] switch
            {
                "--saves" => options with { Saves = Value("a folder") },
                "--language" => options with { Language = ParseLanguage(Value("a language")) },
                "--size" => options with { Size = ParseSize(Value("a size")) },
                "--room" => options with { Room = ParseRoom(Value("a room"), GameContent.Rooms) },
                "--plan" => options with { Plan = ParseRoom(Value("a place"), GameContent.Rooms.OfType<PlaceDefinition>()) },
                "--app" => options with { App = ParseApp(Value("a game")) },
                "--host" => options with { Host = ParseHost(Value("a web address or a folder")) },
                "--developer" => options with { IsDeveloper = true },
                "--called" => options with { IsCalled = true },
                "--help" or "-h" => options with { WantsHelp = true },
                _ => throw Wrong($"there is no option '{argument}'. See --help for those there are."),
            };

            string Value(string what)
            {
                var value = parts.Length == 2 ? parts[1] : rest.TryDequeue(out var next) ? next : "";
                return value == "" || value.StartsWith("--") ? throw Wrong($"put {what} after {parts[0]}. See --help.") : value;
            }
        }
        return options;
    }

    /// <summary>What another game of the family is started with, to go on where this one is.</summary>
    public IEnumerable<string> ForApp(string app)
    {
        yield return $"--app={app}";
        yield return "--called";
        if (Saves is not null) yield return $"--saves={Path.GetFullPath(Saves)}";
        if (Language is not null) yield return $"--language={Language}";
        if (Host is not null) yield return $"--host={Host}";
        if (IsDeveloper) yield return "--developer";
    }

    private static string ParseHost(string text)
    {
        if (WebTransport.IsWebAddress(text)) return text;
        return Directory.Exists(text) ? Path.GetFullPath(text) : throw Wrong($"'{text}' is neither a web address nor a folder.");
    }

    private static string ParseApp(string text)
    {
        IReadOnlyCollection<string> apps = AppList.Installed;
        return apps.Contains(text) ? text : throw Wrong($"there is no game '{text}'. Choose one of {string.Join(", ", apps)}.");
    }

    private static SystemLanguage ParseLanguage(string text)
    {
        var spoken = Array.FindAll(Enum.GetValues<SystemLanguage>(), language => Localization.FindLanguage(language) is not null);
        var found = Array.FindIndex(spoken, language => language.ToString().Equals(text, StringComparison.OrdinalIgnoreCase));
        return found >= 0
            ? spoken[found]
            : throw Wrong($"the game doesn't speak '{text}'. Choose one of {string.Join(", ", spoken)}.");
    }

    private static T ParseRoom<T>(string text, IEnumerable<T> rooms) where T : RoomDefinition
    {
        var name = string.Concat(text.Where(char.IsLetterOrDigit));
        return rooms.FirstOrDefault(room => room.Folder.Equals(name, StringComparison.OrdinalIgnoreCase))
            ?? throw Wrong($"there is no room '{text}'. Choose one of {string.Join(", ", rooms.Select(room => room.Folder))}.");
    }

    private static IntVector2 ParseSize(string text)
    {
        var (smallest, largest) = (GameWindow.SmallestSize, GameWindow.LargestSize);
        IntVector2 size = text.Split('x', 'X') is [var width, var height] ? new(Number(width), Number(height)) : default;
        return GameWindow.Allowed(size) == size
            ? size
            : throw Wrong($"'{text}' is no window size. Give one from {smallest.X}x{smallest.Y} to {largest.X}x{largest.Y}.");

        static int Number(string digits) =>
            int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    private static LaunchException Wrong(string message) => new(message, USAGE_ERROR);
}
