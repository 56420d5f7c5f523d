/*
 * Checks Json in both directions on one class, Bear, whose fields cover the kinds that need care.
 * Json.Write turns it into text, Json.Read makes a new object, and Json.Overwrite changes an
 * existing one. The calls field records when the callbacks of ISaveCallbacks run, and is itself
 * kept out of the text.
 */
using System.Globalization;
using System.Text.Json;

namespace Engine.Tests;

/// <summary>Tests how objects become JSON text, and the other way round. The object is a toy bear.</summary>
public class JsonTests
{
    /// <summary>
    /// The gap in the numbers shows that the value is written, and not the position in the enum.
    /// </summary>
    private enum Mood { Calm, Giggly = 7 }

    private class Toy
    {
        /// <summary>
        /// Private, so it is saved only because of the attribute. As a field of the base class it
        /// comes after those of Bear.
        /// </summary>
        [Saved] private int _owners = 1;

        public int Owners => _owners;
    }

    private sealed class Bear : Toy, ISaveCallbacks
    {
        public string? name;
        public Mood mood;
        public long stitches;
        public float weight = 0.1f;
        public Vector2 ear = new(1, 2);
        public Color fur = Color.Red;
        public byte[] badge = [];
        public List<Patch>? patches;
        public Patch nose = new();
        /// <summary>
        /// Public and yet absent from the expected text, as a reference to a game object is not
        /// written.
        /// </summary>
        public GameObject? bed = null;
        [NotSaved] public string calls = "";

        void ISaveCallbacks.BeforeSave() => calls += "save ";

        /// <summary>
        /// Includes the name, which shows whether the fields were already filled when the call
        /// came.
        /// </summary>
        void ISaveCallbacks.AfterLoad() => calls += $"load {name} ";
    }

    private sealed class Patch
    {
        public int size = 3;
        public bool isRed = false;
    }

    [Fact]
    public void Writes_saved_fields_in_order_whatever_the_culture()
    {
        var bear = new Bear { mood = Mood.Giggly, stitches = long.MaxValue, badge = [1, 255] };
        string text = WriteInGermany(bear);

        // The name and the patches are null in the bear, but are written as an empty string and an
        // empty list.
        const string EXPECTED = """
            {"name":"","mood":7,"stitches":9223372036854775807,"weight":0.1,"ear":{"x":1,"y":2},
            "fur":{"r":1,"g":0,"b":0,"a":1},"badge":[1,255],"patches":[],"nose":{"size":3,"isRed":false},"_owners":1}
            """;
        Assert.Equal(EXPECTED.ReplaceLineEndings(""), text);
        Assert.Equal("save ", bear.calls);
    }

    /// <summary>
    /// JSON has no numbers for infinity and NaN, so these rows need a form of their own. NaN can be
    /// compared here because the tuple uses Equals, for which NaN equals itself.
    /// </summary>
    [Theory]
    [InlineData(1f / 3, false)]
    [InlineData(float.Epsilon, true)]
    [InlineData(float.NegativeInfinity, false)]
    [InlineData(float.NaN, true)]
    public void Reads_back_what_it_wrote(float weight, bool pretty)
    {
        // The line break in the name must be escaped. Otherwise the last assertion would find one
        // in text that is not pretty.
        var bear = new Bear { name = "Bär \"熊\n", weight = weight, stitches = long.MinValue, patches = [new() { size = 9 }] };
        string text = Json.Write(bear, pretty);

        Bear copy = Json.Read<Bear>("\uFEFF" + text); // some editors begin a file with this mark

        Assert.Equal((bear.name, weight, long.MinValue, 9), (copy.name, copy.weight, copy.stitches, copy.patches!.Single().size));
        Assert.Equal(pretty, text.Contains('\n'));
    }

    [Fact]
    public void Overwriting_replaces_what_the_text_names_and_keeps_the_rest()
    {
        var bear = new Bear { name = "Old", stitches = 5, patches = [new(), new()], nose = new() { size = 8 } };

        // The unknown hat is skipped. Structs and nested objects are changed in place, so the ear
        // keeps its x of 1 and the nose its size of 8. A list is replaced as a whole: two patches
        // become one, with the default size of 3.
        Json.Overwrite(
            """{"hat":[1],"name":"New","ear":{"y":5},"patches":[{"isRed":true}],"nose":{"isRed":true},"_owners":2}""", bear);

        Assert.Equal(("New", 5, new Vector2(1, 5), 2), (bear.name, bear.stitches, bear.ear, bear.Owners));
        Assert.Equal([(3, true), (8, true)], bear.patches.Append(bear.nose).Select(patch => (patch.size, patch.isRed)));
        Assert.Equal("load New ", bear.calls); // AfterLoad was called once, when the new name was there
    }

    /// <summary>
    /// In most rows a valid name comes before the bad part, so writing fields while reading would
    /// already have changed the bear. A mood must be a number, 256 is too large for a byte, 1.5 is
    /// no int, and a struct cannot be null.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("[]")]
    [InlineData("""{"name":"New","mood":""")]
    [InlineData("""{"name":"New","mood":"Calm"}""")]
    [InlineData("""{"name":"New","badge":[256]}""")]
    [InlineData("""{"name":"New","ear":null}""")]
    [InlineData("""{"name":"New","patches":[{"size":1.5}]}""")]
    public void Bad_text_is_an_error_that_changes_nothing(string text)
    {
        var bear = new Bear { name = "Old" };

        // ThrowsAny is needed because the JSON reader throws a class derived from JsonException
        // for malformed text.
        Assert.ThrowsAny<JsonException>(() => Json.Overwrite(text, bear));

        Assert.Equal(("Old", ""), (bear.name, bear.calls));
    }

    /// <summary>Writes a bear where numbers have a decimal comma.</summary>
    private static string WriteInGermany(Bear bear)
    {
        CultureInfo usual = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        try
        {
            return Json.Write(bear);
        }
        finally
        {
            // Restored even if writing fails, as later tests on this thread would otherwise run
            // with the German culture.
            CultureInfo.CurrentCulture = usual;
        }
    }
}
