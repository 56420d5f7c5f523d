using static Desktop.Tests.Stage;

namespace Desktop.Tests;

/// <summary>Tests how lines, trails and meshes are drawn.</summary>
public class LineWindowTests
{
    /// <summary>
    /// In the upper row three lines with corners: a red one, a half transparent blue one that is round, and a green one that is closed.
    /// Below them a thin black line, and a line that becomes thinner and turns from red to blue. At the bottom a trail and a triangle.
    /// </summary>
    [GalleryScene]
    private static void Lines()
    {
        AddCamera(Color.White);
        AddLine(Color.Red, roundness: 0, At(50, 150), At(50, 50), At(200, 50), At(120, 150), At(250, 140));
        AddLine(Color.Blue.WithAlpha(0.5f), roundness: 8, At(320, 150), At(320, 50), At(470, 50), At(470, 150), At(560, 90));
        AddLine(Color.Green, roundness: 4, At(630, 50), At(760, 50), At(700, 160)).Loops = true;
        AddLine(Color.Black, roundness: 0, At(50, 200), At(750, 230)).WidthMultiplier = 0.015f;
        LineRenderer taper = AddLine(Color.Red, roundness: 8, At(50, 290), At(400, 290), At(750, 290));
        taper.EndColor = Color.Blue;
        taper.EndWidth = 0.02f;

        AddTriangle();
        AddTrail();
    }

    [WindowFact]
    public void Lines_trails_and_meshes_have_their_corners_ends_and_colours()
    {
        using var window = TestWindow.OpenScene(Lines);
        window.WaitUntil(screen =>
        {
            // The red line has a sharp corner, and ends at once.
            screen.AssertShows(37, 37, RED);
            screen.AssertShows(50, 155, WHITE);

            // The blue one has a round corner and a round end. Where its parts overlap, it isn't darker.
            screen.AssertShows(307, 37, WHITE);
            screen.AssertShows(320, 160, "#8080ff");
            Assert.Equal(0, screen.Count("#4040ff", new IntRect(300, 30, 280, 140), tolerance: 20));

            // The green one goes back to its first point, but doesn't fill what is inside.
            screen.AssertShows(665, 105, GREEN);
            screen.AssertShows(697, 88, WHITE);

            // Half way, the next one is half red and half blue. Near its end, it is thin.
            screen.AssertShows(400, 290, "#800080");
            screen.AssertShows(700, 297, WHITE);

            // The triangle is cut out of a flag.
            screen.AssertShowsFlag(650, 450);

            // The trail fades from its newest point to its oldest.
            screen.AssertShows(450, 450, "#ff00ff");
            screen.AssertShows(250, 450, "#ff80ff", tolerance: 20);
        });
    }

    private static void AddTriangle()
    {
        MeshRenderer mesh = new GameObject("Mesh").AddComponent<MeshRenderer>();
        mesh.SharedMaterial = new Material { MainTexture = Flag().Texture };
        mesh.Mesh = new Mesh
        {
            Vertices = [At(550, 550), At(650, 350), At(750, 550)],
            Uvs = [new(0, 0), new(0.5f, 1), new(1, 0)],
            Triangles = [0, 1, 2],
        };
    }

    private static void AddTrail()
    {
        TrailRenderer trail = new GameObject("Trail").AddComponent<TrailRenderer>();
        trail.StartColor = Color.Magenta;
        trail.EndColor = Color.Magenta.WithAlpha(0);
        trail.Lifetime = 1000; // seconds: it stays for the whole test
        trail.WidthMultiplier = 0.3f;
        trail.CapVertices = 8;
        trail.Transform.Position = At(50, 450);
        Stage.Play(Wave(trail.Transform));
    }

    /// <summary>Moves a brush to the right along one wave, which is 400 pixels long and 50 high.</summary>
    private static IEnumerator Wave(Transform brush)
    {
        for (int x = 50; x <= 450; x += 20)
        {
            float phase = (x - 50) * MathF.PI / 200;
            brush.Position = At(x, 450 + 50 * MathF.Sin(phase));
            yield return null;
        }
    }

    /// <summary>Adds a line that is 30 pixels wide.</summary>
    /// <param name="roundness">The number of additional points at each corner and at both ends. A line without any has sharp ones.</param>
    private static LineRenderer AddLine(Color color, int roundness, params Vector3[] points)
    {
        LineRenderer line = new GameObject("Line").AddComponent<LineRenderer>();
        line.SetPoints(points);
        line.StartColor = color;
        line.EndColor = color;
        line.WidthMultiplier = 0.3f;
        line.CornerVertices = roundness;
        line.CapVertices = roundness;
        return line;
    }
}
