namespace Yearlight.Core.Collections;

public class OrderedContainerTests
{
    [Fact]
    public void New_keys_fill_the_holes_the_last_one_first()
    {
        var map = Filled("ABCD");
        map.SetRemove("B");
        map.SetRemove("D");
        map.SetRemove("D");
        map.SetRemove("X");
        Assert.Equal("ABCD", string.Concat(map.Keys));
        map.RemoveSetted();
        map.Add("E", 5);
        map.Add("F", 6);
        Assert.Equal("AFCE", string.Concat(map.Keys));
        Assert.Equal([0, 6, 2, 5], map.Values);
        Assert.Equal("AFCE", string.Concat(map.Clone().Keys));
    }

    [Fact]
    public void Only_a_set_that_restarts_forgets_its_holes_when_it_is_emptied()
    {
        Assert.Equal("DC", Refilled(new SlotOrderedSet<string>()));
        Assert.Equal("CD", Refilled(new SlotOrderedSet<string>(restartsWhenEmptied: true)));

        static string Refilled(SlotOrderedSet<string> set)
        {
            set.Add("A");
            set.Add("B");
            set.Remove("A");
            set.Remove("B");
            set.Add("C");
            set.Add("D");
            string order = "";
            foreach (string item in set)
                order += item;
            return order;
        }
    }

    [Fact]
    public void Overwriting_keeps_the_place_and_marks_outlive_a_clear()
    {
        var map = Filled("ABC");
        map.Add("A", 9);
        map.Replace("X", 1);
        map.TryAdd("B", 7);
        Assert.Equal([9, 1, 2], map.Values);

        map.SetRemove(9);
        map.Clear();
        map.Add("A", 1);
        map.Add("B", 2);
        map.RemoveSetted();
        Assert.Equal(["B"], map.Keys);
        Assert.False(map.Remove("A"));
        Assert.Throws<KeyNotFoundException>(() => map.Get("A"));
    }

    [Fact]
    public void A_large_map_keeps_its_order_while_it_grows()
    {
        var map = new GameMap<int, int>();
        for (int i = 0; i < 1000; i++)
            map.Add(i, i * 2);
        Assert.Equal(Enumerable.Range(0, 1000), map.Keys);
        Assert.Equal(998, map.GetByIndex(499));
    }

    [Fact]
    public void Each_mark_removes_one_equal_element_of_a_list()
    {
        GameList<int> list = [1, 2, 1, 3, 1];
        list.SetRemove(1);
        list.SetRemove(1);
        list.SetRemove(8);
        list.RemoveSetted();
        Assert.Equal([2, 3, 1], list);
    }

    [Fact]
    public void Picks_leave_out_what_is_excepted_and_unions_keep_the_order()
    {
        Assert.Equal("b", ListUtils.GetRandomInList(["a", "b", "c"], ["a", "c"]));
        Assert.Null(ListUtils.GetRandomInList(["a"], ["a"]));
        Assert.Equal([1, 2], ListUtils.GetRandomInListBatch([1, 2], 5));
        Assert.Equal(3, ListUtils.GetRandomInListBatch([1, 2, 3, 4], 3).Distinct().Count());
        Assert.Equal([1, 2, 3], ListUtils.UnionList(new List<int> { 1, 2, 1 }, [3, 2]));
    }

    private static GameMap<string, int> Filled(string keys)
    {
        var map = new GameMap<string, int>();
        for (int i = 0; i < keys.Length; i++)
            map.Add(keys[i].ToString(), i);
        return map;
    }
}
