namespace Shaftwell.Scene;

/// <summary>Whoever and whatever is to build a road. They wait on the worn way, or level it, until the mine is bought.</summary>
internal static class RoadWorks
{
    private const float Spacing = 27;

    /// <summary>From the middle of any other road, which may be there already.</summary>
    private const float RoomForRoad = 8;

    /// <summary>From whatever stands beside the way, or will.</summary>
    private const float RoomForPlace = 3;

    private const float Scale = 1.35f;

    /// <summary>On top of whatever has grown over the way.</summary>
    private const float Height = 0.08f;

    /// <summary>From a barrier to whoever levels the way before it.</summary>
    private const float LevelledWay = 15;

    private static readonly Action<MeshBuilder>[] Goods =
        [static mesh => mesh.SparePipes(), DrawSand, static mesh => mesh.Planks(), DrawKerbs];

    public static void AwaitRoad(this MeshBuilder mesh, HaulRoad road)
    {
        var others = HaulRoads.All.Where(other => other != road && other.Roadway != Roadway.Air).ToList();
        var places = Places.All.Concat(Village.Plots).ToList();
        var count = (int)(road.Length / Spacing);
        var next = 0;

        for (var i = 0; i < count; i++)
        {
            var distance = road.Length * i / count;
            var spot = road.Spot(distance);

            if (others.TrueForAll(other => other.DistanceTo(spot) > RoomForRoad)
                && places.TrueForAll(place => place.DistanceTo(spot) > RoomForPlace))
            {
                var site = mesh.OnWay(road, distance, Height, Scale);
                DrawBarrier(site.At(0, 0, 2.6f));

                if (next % 3 == 2)
                {
                    DrawLevelling(mesh, road, (distance - LevelledWay + road.Length) % road.Length);
                }

                Goods[next++ % Goods.Length](site.At(0, 0, -1.2f, yaw: 12));
            }
        }
    }

    /// <summary>Closes the way to whoever might want to drive there.</summary>
    private static void DrawBarrier(MeshBuilder mesh)
    {
        foreach (var post in mesh.Row(2, 2.8f))
        {
            post.Box(0.24f, 1.3f, 0.9f, Paint.White, 0.05f);
        }

        foreach (var (i, stripe) in mesh.At(0, 0.75f, 0.1f).Row(6, 0.7f).Index())
        {
            stripe.Box(0.7f, 0.6f, 0.24f, i % 2 == 0 ? Paint.Red : Paint.White, 0);
        }

        foreach (var cone in mesh.At(0, 0, 1.6f).Row(3, 1.7f))
        {
            cone.TrafficCone(Paint.Red);
        }
    }

    private static void DrawLevelling(MeshBuilder mesh, HaulRoad road, float distance)
    {
        var way = mesh.OnWay(road, distance, Height);
        way.Attach(static () => new Leveller());
        way.At(4, 0, 5).Worker(Palette.Gold.Warm);
        way.At(-3.6f, 0, 1, yaw: 70).Worker(Palette.Gold.Cool);
    }

    private static void DrawSand(MeshBuilder mesh)
    {
        mesh.Lump(2, 2.2f, 1.7f, Island.Sand, 0.08f, 0.9f);
        mesh.At(1.9f, 0, 0.9f).Lump(0.6f, Island.Sand, 0.1f, 0.9f);
    }

    private static void DrawKerbs(MeshBuilder mesh)
    {
        for (var layer = 0; layer < 3; layer++)
        {
            foreach (var stone in mesh.At(0, layer * 0.42f, 0).Row(4 - layer, 0.66f))
            {
                stone.Box(0.56f, 0.4f, 2.6f, Paint.White, 0.05f);
            }
        }
    }
}
