/*
 * Holds a voice for each kind of person, as a name, a base pitch with its formant scale and
 * breath, and a pace. The values move together: the higher the pitch, the larger the formant scale
 * and the smaller the pace, from Man to Baby.
 */
namespace Content;

public static partial class Sounds
{
    /// <summary>The voices of people, by their age and sex.</summary>
    public static class Voice
    {
        public static readonly PersonVoice Man = new("man", new(Hertz: 118, FormantScale: 1), pace: 1.12);
        /// <summary>
        /// The middle of the range, with a pace of exactly 1.
        /// </summary>
        public static readonly PersonVoice Woman = new("woman", new(Hertz: 210, FormantScale: 1.17, Breath: 0.11), pace: 1);
        public static readonly PersonVoice TeenBoy = new("teen-boy", new(Hertz: 158, FormantScale: 1.08), pace: 1.04);
        public static readonly PersonVoice TeenGirl = new("teen-girl", new(Hertz: 245, FormantScale: 1.22, Breath: 0.1), pace: 0.95);
        public static readonly PersonVoice Boy = new("boy", new(Hertz: 280, FormantScale: 1.3), pace: 0.92);
        public static readonly PersonVoice Girl = new("girl", new(Hertz: 325, FormantScale: 1.37), pace: 0.88);
        public static readonly PersonVoice Baby = new("baby", new(Hertz: 410, FormantScale: 1.55, Breath: 0.05), pace: 0.85);
    }
}
