global using Xunit;

// One game host runs in a process.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
