using Engine;

namespace Wicker.Tools;

public static class Randomizer
{
    /// <summary>Brings the list into a random order and returns it.</summary>
    public static IList<T> Shuffle<T>(IList<T> list)
    {
        for (var left = list.Count; left > 1; left--)
        {
            var pick = Host.Current.Random.Next(left);
            (list[pick], list[left - 1]) = (list[left - 1], list[pick]);
        }

        return list;
    }
}
