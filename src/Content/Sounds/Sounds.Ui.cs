/*
 * Defines the sounds of buttons and menus as static fields, each a short clip that Once makes from
 * a path, a length and a lambda that writes to a tape. Most are soft or fainter, since they
 * accompany ordinary taps. Direction carries meaning: opening rises, while going back and closing
 * fall.
 */
using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>Buttons and menus. <see cref="Song"/> tells how notes are written.</summary>
    public static class Ui
    {
        /// <summary>
        /// The bar gives the pitch, and a quiet tick at the same moment gives the edge of the
        /// click.
        /// </summary>
        public static readonly SoundAsset Click = Once("ui/click", seconds: 0.16, tape => tape
            .Strike(Resonator.Bar, hertz: 880, ring: 0.16).Tick(hertz: 1300, level: 0.25), Loudness.Soft);

        /// <summary>
        /// The lower bar enters at 0.07, while the first still rings, and ends at 0.29, just inside
        /// the clip.
        /// </summary>
        public static readonly SoundAsset Back = Once("ui/back", seconds: 0.3, tape => tape
            .Strike(Resonator.Bar, hertz: 784, ring: 0.15)
            .AtSecond(0.07).Strike(Resonator.Bar, hertz: 587, ring: 0.22), Loudness.Soft);

        /// <summary>
        /// Notes and whoosh both rise, and take about 0.2 seconds; the rest of the clip lets the
        /// marimba ring.
        /// </summary>
        public static readonly SoundAsset Open = Once("ui/open", seconds: 0.75, tape => tape
            .Notes(Marimba, beatSeconds: 0.05, "C5 E5 G5 C6").Whoosh(seconds: 0.22, hertz: [700, 2200], level: 0.2), Loudness.Soft);

        /// <summary>
        /// Mirrors Open with falling notes and a falling whoosh, so change them as a pair.
        /// </summary>
        public static readonly SoundAsset Close = Once("ui/close", seconds: 0.7, tape => tape
            .Notes(Marimba, beatSeconds: 0.05, "G5 E5 C5").Whoosh(seconds: 0.2, hertz: [2000, 700], level: 0.2), Loudness.Soft);

        /// <summary>A button does nothing now.</summary>
        public static readonly SoundAsset Disabled = Once("ui/disabled", seconds: 0.3, tape => tape
            .Repeat(2, interval: 0.11, _ => tape.Strike(Resonator.Bar, hertz: 247, ring: 0.18)), Loudness.Soft);

        /// <summary>
        /// Fainter than the other sounds here, as swipes can follow each other quickly.
        /// </summary>
        public static readonly SoundAsset Swipe = Once("ui/swipe", seconds: 0.22, tape => tape
            .Whoosh(seconds: 0.22, hertz: [900, 2400]), Loudness.Faint);

        /// <summary>Something is marked as a favourite.</summary>
        public static readonly SoundAsset Favourite = Once("ui/favourite", seconds: 1.1, tape => tape
            .Notes(MusicBox, beatSeconds: 0.07, "E6 A6"), Loudness.Soft);

        /// <summary>
        /// The twinkle starts at 0.1, under the whoosh that lasts until 0.5, so the two are heard
        /// as one movement.
        /// </summary>
        public static readonly SoundAsset Travel = Once("ui/travel", seconds: 1, tape => tape
            .Whoosh(seconds: 0.5, hertz: [400, 1800], level: 0.5)
            .AtSecond(0.1).Twinkle(count: 5, interval: 0.06, lowestHertz: 523, level: 0.5), Loudness.Soft);

        /// <summary>Plays while somebody holds the button that resets the game. The notes rise by a semitone each.</summary>
        public static readonly SoundAsset HoldingButton = Once("ui/holding", seconds: 3.2, tape => tape
            .Repeat(20, interval: 0.15, step => tape
                .Strike(Resonator.Bar, hertz: 330 * Math.Pow(2, step / 12.0), ring: 0.3)), Loudness.Soft);
    }
}
