namespace Shaftwell.Attic;

/// <summary>Lays out thousands of rocks at once, row by row and to and fro: enough to see how fast they are drawn.</summary>
public sealed class SpawnRocks(RockTemplates rocks) : Component
{
    private const int RocksInRow = 60;
    private const float Spacing = 0.5f;
    private const float FirstPlace = -14.5f;
    private const float Height = -0.5f;

    private static readonly float[] Angles = [0, 90, 180, 270];

    protected override void Start()
    {
        for (var i = 0; i < RocksInRow * RocksInRow; i++)
        {
            var (row, place) = (i / RocksInRow, i % RocksInRow);
            var column = row % 2 == 0 ? place : RocksInRow - 1 - place;
            var rock = rocks.Random();
            rock.Name = SceneObject.Name + i;
            rock.Yaw = Angles[Host.Current.Random.Next(Angles.Length)];
            SceneObject.Add(rock.At(FirstPlace + (column * Spacing), Height, FirstPlace + (row * Spacing)));
        }
    }
}
