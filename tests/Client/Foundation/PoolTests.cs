/*
 * Exercises pools that lend out objects, take them back and grow when allowed. The tests follow
 * one object's path from factory to Get, Return and Release, comparing size, idle and busy counts
 * on the way. Scene objects are also checked for parent and active state, and a group keeps
 * separate pools by id.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame;

public class PoolTests : GameTest
{
    readonly SceneObject root;

    public PoolTests() => root = new SceneObject("root");

    [Fact]
    public void APoolLendsParksAndGrows()
    {
        SceneObjectPool<Thing> pool = New<Thing>("thing").CreatePool("pool", root.Transform, 2, autoPooling: true, autoActivating: true);
        Assert.Equal((2, 2, 0), (pool.Size, pool.IdleCount, pool.BusyCount));

        // Two objects were made ahead, so the third Get has to grow the pool.
        Thing a = pool.Get(), b = pool.Get(), c = pool.Get();
        Assert.Equal((3, 0, 3), (pool.Size, pool.IdleCount, pool.BusyCount));
        Assert.True(a.IsActiveAndEnabled);

        // Taking the object out of the hierarchy shows that Return parks it under the pool again.
        // The second Return must not count it twice, or one object could be lent to two users.
        a.Transform.SetParent(null, false);
        pool.Return(a);
        pool.Return(a);
        Assert.Equal((1, false, "pool"), (pool.IdleCount, a.SceneObject.ActiveSelf, a.Transform.Parent!.Name));

        pool.Return(b);
        pool.Return(c);
        Assert.Equal([c, b, a], pool.ToList<Thing>());
        // The last one returned is handed out first. Once c is destroyed, Get has to pass over it
        // and give b.
        c.SceneObject.DestroyNow();
        Assert.Same(b, pool.Get());

        // Release destroys only what is parked: a goes, while b is out on loan and lives on. The
        // step lets the destruction take effect.
        pool.Release();
        Host.Step();
        Assert.Equal((0, false, true), (pool.IdleCount, a.Exists(), b.Exists()));
    }

    [Fact]
    public void AnEmptyPoolThatMayNotGrowAnswersNothing()
    {
        Assert.Null(new SceneObjectPool<Thing>(root, 0, () => New<Thing>()).Get());
        Assert.Null(new ObjectPool<string>(0, () => "").Get());
        ObjectPool<object> growing = new(1, () => new object(), autoPooling: true);
        Assert.NotSame(growing.Get(), growing.Get());
        Assert.Equal((2, 0), (growing.Size, growing.IdleCount));
    }

    [Fact]
    public void WhatIsMadeInPlaceAndInactiveIsPooledToo()
    {
        SceneObjectPool<Thing> pool = new(root, 1, MakeParked, autoPooling: true, autoActivating: true);
        Assert.NotSame(pool.Get(), pool.Get());

        Thing MakeParked()
        {
            Thing made = New<Thing>("parked", root.Transform);
            made.SceneObject.SetActive(false);
            return made;
        }
    }

    [Fact]
    public void AGroupKeepsOnePoolForEachId()
    {
        SceneObjectPoolGroup<Thing> group = new(root);
        group.Add("a", New<Thing>("first"), 1, true);
        // The id is taken, so this call changes nothing: the size stays 1 and the object lent
        // later is named after the first template.
        group.Add("a", New<Thing>("second"), 5, true);
        Assert.Equal((1, 1, 0, 0), (group.Size("a"), group.IdleCount("a"), group.Size("b"), group.IdleCount("b")));
        Assert.Null(group.Get("b"));

        Thing lent = group.Get("a")!;
        Assert.StartsWith("first", lent.Name);
        group.Release();
        Host.Step();
        Assert.True(lent.IsActiveAndEnabled);
        Assert.False(group.Contains("a") || group.Return("a", lent));
    }

    public class Thing : Component;
}
