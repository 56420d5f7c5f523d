namespace Framework.Actions;

public static partial class RawConditions
{
    /// <summary>Alternatives: it holds when any of them does, and when there is none.</summary>
    [Saved]
    public class Block
    {
        public Module[]? modules;

        public Block() { }

        public Block(params Module[] modules) => this.modules = modules;

        /// <summary>A block that holds when all of these lines do.</summary>
        public Block(params string[] conditions) => modules = [new Module(conditions)];

        private Module[] Alternatives => modules is { Length: > 0 } ? modules : [new Module()];

        public static Block operator |(Block either, Block other) => new([.. either.Alternatives, .. other.Alternatives]);

        public static Block operator &(Block first, Block second) => new([..
            from one in first.Alternatives
            from other in second.Alternatives
            select new Module([.. one.conditions ?? [], .. other.conditions ?? []])]);

        public bool Check(GameObject? source, GameObject? target) => Check(source, target, out _);

        /// <param name="result">What the last line that was asked found.</param>
        public bool Check(GameObject? source, GameObject? target, out Transform? result)
        {
            result = null;
            if (modules is not { Length: > 0 }) return true;
            foreach (Module? module in modules)
            {
                if (module?.Check(source, target, out result) == true) return true;
            }
            return false;
        }

        /// <summary>One sentence for each of its lines that could never hold.</summary>
        public IEnumerable<string> FindFaults() =>
            Alternatives.SelectMany(module => module?.conditions ?? []).Select(FindFault).OfType<string>();
    }

    /// <summary>Lines that must all hold.</summary>
    [Saved]
    public class Module
    {
        public string[]? conditions;

        public Module() { }

        public Module(params string[] conditions) => this.conditions = [.. conditions];

        public void AddConditions(params string[] lines) => conditions = [.. conditions ?? [], .. lines];

        public bool Check(GameObject? source, GameObject? target) => Check(source, target, out _);

        /// <param name="result">What the last line that was asked found.</param>
        public bool Check(GameObject? source, GameObject? target, out Transform? result)
        {
            result = null;
            foreach (string? line in conditions ?? [])
            {
                if (!RawConditions.Check(source, target, line, out result)) return false;
            }
            return true;
        }
    }
}
