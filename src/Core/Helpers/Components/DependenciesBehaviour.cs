/// <summary>Names objects that nothing else refers to, so that they are saved and loaded together with its own.</summary>
[Saved]
public class DependenciesBehaviour : Behaviour
{
    public Object[] Dependencies = [];
}
